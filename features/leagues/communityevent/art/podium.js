// Three steps with a medal each.
const P = require("paint");

const METALS = { bronze: ["#FFD8B0", "#D18558", "#7A3A1C"], silver: ["#FFFFFF", "#A1ADB4", "#56606C"], gold: ["#FFF6C9", "#EABD46", "#A86408"] };
const CODES = { bronze: "1f949", silver: "1f948", gold: "1f947" };

Object.entries(METALS).forEach(([name, [light, middle, dark]], i) => {
    const h = 170 + i * 40;
    exports[`communityevent/podium ${name}`] = P.picture(184, h + 14, () => {
        P.softBox(6, 14, 172, h, 10, 8, 0.6);
        P.box(6, 10, 172, h, 8, P.down(10, h, ["#4A34AE", "#22125E"]));
        P.box(6, 10, 172, h, 8, P.alpha(middle, 0.5), 2);
        P.box(0, 2, 184, 18, 8, P.down(2, 20, [light, middle, dark]));
    });
    exports[`communityevent/images/ico_${name}`] = P.picture(240, 240, () => {
        P.glow(120, 124, 116, 112, light, 0.8);
        P.kit(CODES[name], 120, 120, 214, { shadow: 6 });
        P.sparkles([[58, 60, 12], [186, 84, 10]]);
    });
});
