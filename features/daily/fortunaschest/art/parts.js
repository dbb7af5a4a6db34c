const P = require("paint");

exports.MARBLE = ["#FFF6DC", "#A8D6C8", "#1F5F6E"];
exports.JADE = ["#A8FFD6", "#1FC486", "#06603F"];
const DULL = ["#2F5F7A", "#143A55", "#081C36"];

/** By the name of the skin: wood, metal and rank of the chest, and the light about it. */
exports.SKINS = {
    normalchest: { look: { rank: 2 }, light: "#C98AFF", wing: ["#E6FFFF", "#7ADCF0", "#2F8AC8"] },
    redchest: {
        look: { rank: 3, wood: ["#FF8A7A", "#D0283E", "#6A0A24"], stone: ["#FFE0F0", "#FF4A86", "#8A0A44"] },
        light: "#FF8A6A",
        wing: ["#FFF0F0", "#FFA0B8", "#D0406A"]
    },
    goldchest: {
        look: {
            rank: 3,
            wood: ["#FFF0A0", "#F5B02A", "#A85A08"],
            metal: ["#FFFFFF", "#D8E6FF", "#7A8AC8"],
            stone: ["#D8FFF0", "#1FC486", "#06603F"]
        },
        light: "#FFE27A",
        wing: ["#FFFFFF", "#FFE9A0", "#E8A01E"]
    },
};

/** The mark of a task: a stone in a golden ring, which shines when the task is done. */
exports.stone = (cx, cy, r, lit) => {
    if (lit) P.glow(cx, cy, r * 2.2, r * 2.2, "#7DF5C6", 0.9);
    P.disc(cx, cy + r * 0.12, r, "#7A3A00");
    P.disc(cx, cy, r, P.down(cy - r, cy + r, P.GOLD));
    P.disc(cx, cy, r * 0.81, "#5A2500");
    P.gem(cx, cy, r * 0.82, lit ? exports.JADE : DULL);
    if (lit) P.sparkle(cx - r * 0.4, cy - r * 0.4, r * 0.4, "#C8FFE6");
};
