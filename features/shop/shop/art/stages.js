const P = require("paint");

// The happy hour: a low sun over the sea, and the bar's counter for the glass.
exports["shop/sunset"] = P.stage(["#FFF3B0", "#FFA53A", "#F2503F", "#8A1F66"], () => {
    P.glow(154, 270, 230, 170, "#FFF0A8", 0.9);
    P.disc(154, 286, 104, P.down(180, 300, ["#FFFBE0", "#FFC94A"]));
    P.cloud(40, 96, 0.55, "#FFE3C2", "#FF8F70");
    P.cloud(280, 52, 0.42, "#FFD9C2", "#F5736F");
    P.rect(0, 286, 308, 178, P.down(286, 400, ["#F2703F", "#B02A6E", "#561C7A"]));
    for (const i of P.range(7)) P.box(154 - (104 - i * 9) + (i % 2) * 14, 292 + i * 10, 194 - i * 18, 4, 2, P.alpha("#FFE9A0", 0.8 - i * 0.09));
    P.plinth(154, 366, 128, 26, 34, ["#FFE0B0", "#F08A4A", "#A8324F"], P.GOLD_ROD);
    P.glow(154, 356, 70, 13, "#6A1440", 0.7);
});

exports["shop/subscription/layers/bg-chips-small"] = P.stage(["#FFE27A", "#FF9A2A", "#C8382F", "#6A1460"], () => {
    P.heap(154, 470, 240, 120, 25, 7);
    P.glow(154, 208, 170, 190, "#FFF6C9", 0.8);
});

exports["shop/subscription/layers/bg-joker-small"] = P.stage(["#F0C2FF", "#A94DF5", "#5A1FC0", "#2A1070"], () => {
    P.glow(154, 208, 170, 190, "#FBE6FF", 0.7);
    for (const i of P.range(7)) P.kit("1f0cf", 4 + i * 50, 424 + Math.abs(i - 3) ** 2 * 3, 104, { turn: (i - 3) * 11, shadow: 4 });
});
