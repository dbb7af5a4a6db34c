const P = require("paint");

// In a square of 240, seen over its front corner.
function parcel() {
    P.shade(120, 212, 110, 18, 0.55);
    P.poly([24, 96, 120, 128, 120, 226, 24, 186], P.down(96, 226, ["#F2BC78", "#CF8A48"]));
    P.poly([120, 128, 216, 96, 216, 186, 120, 226], P.down(96, 226, ["#CE8C4C", "#A2602E"]));
    P.poly([24, 96, 120, 68, 216, 96, 120, 128], P.down(68, 128, ["#FFE2AE", "#F7C888"]));
    P.line([25, 96, 120, 128, 215, 96], "#99FFF3D6", 2);
    P.line([120, 128, 120, 224], "#55FFF3D6", 2);
    P.poly([186, 126, 209, 118, 209, 150, 186, 159], "#FFF6E6");
    for (const down of [0, 8, 16]) P.line([190, 133 + down, 205, 127.5 + down], "#8A6A9A", 2);
    P.kit("2b50", 44, 166, 26, { turn: 14 });
}
function ribbon() {
    const silk = (top, bottom) => P.down(top, bottom, ["#FFE27A", "#F0A020"]);
    P.poly([62, 109, 82, 115, 82, 210, 62, 202], silk(109, 210));
    P.poly([158, 115, 178, 109, 178, 202, 158, 210], P.down(109, 210, ["#F0B838", "#C87810"]));
    P.poly([62, 109, 82, 115, 178, 85, 158, 79], "#FFE890");
    P.poly([158, 115, 178, 109, 82, 79, 62, 85], "#FFE07A");
}
const bow = () => P.kit("1f380", 120, 72, 116, { shadow: 4 });

exports["address/parcel"] = P.picture(240, 240, () => {
    parcel();
    ribbon();
});
exports["address/bow"] = P.picture(140, 140, bow, { left: 50, top: 2 });
exports["address/gift"] = P.picture(240, 240, () => {
    parcel();
    ribbon();
    bow();
});
exports["address/stage"] = P.picture(324, 300, (x, w, h) => {
    P.rect(0, 0, w, h, P.down(0, h, ["#3F2499", "#B04BC0", "#FFB070"]));
    P.rays(w / 2, 170, 300, 16, "#FFE6B0", 0.3);
    P.glow(w / 2, 170, 170, 140, "#FFF3C0", 0.6);
    P.oval(w / 2, 318, 260, 92, P.down(226, 300, ["#6A3CC8", "#2A1670"]));
    P.kit("1f4ee", 42, 196, 96, { shadow: 4 });
    P.kit("1f3e1", 286, 202, 84, { shadow: 4 });
    P.kit("1f48c", 52, 62, 46, { turn: -18, shadow: 3 });
    for (const [cx, cy, r] of [[250, 110, 11], [96, 34, 7], [216, 40, 8], [28, 118, 6]]) P.sparkle(cx, cy, r);
    P.corners(16);
});
