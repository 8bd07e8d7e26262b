import "@fontsource/lilita-one/latin.css";
import "@fontsource/zcool-kuaile/index.css";
import "./input.css";
