// The gem shop: a jeweller's counter in ice blue, and cards on velvet.
const P = require("paint");

exports["achievements/counter"] = P.backdrop(() => {
    P.rect(P.LEFT, 0, 1680, 720, P.down(0, 720, ["#0C1E5C", "#1E5AA8", "#6AC0E8", "#2A6AB0"]));
    P.sow(4);
    for (const i of P.range(46)) {
        const cx = P.rnd(P.LEFT, P.RIGHT), cy = P.rnd(90, 520), r = P.rnd(30, 120);
        P.poly([cx, cy - r, cx + r * 0.6, cy, cx, cy + r, cx - r * 0.6, cy], P.alpha("#FFFFFF", 0.02 + (i % 3) * 0.018));
    }
    P.rect(P.LEFT, 0, 1680, 92, P.down(0, 92, ["#0A1450", "#12307A"]));
    P.rect(P.LEFT, 88, 1680, 5, P.down(88, 93, ["#FFFFFF", "#A8D8F8", "#4A8AC8"]));
    for (let cx = P.LEFT + 60; cx < P.RIGHT; cx += 220) {
        P.shaft(cx, 93, 26, cx, 600, 150, "#E8FBFF", 0.5);
        P.glow(cx, 96, 60, 26, "#FFFFFF", 0.9);
    }
    P.rect(P.LEFT, 600, 1680, 120, P.down(600, 720, ["#D8F4FF", "#6AB8E0", "#1E5AA0"]));
    P.rect(P.LEFT, 598, 1680, 4, "#FFFFFF");
    for (let cx = P.LEFT; cx < P.RIGHT; cx += 140) P.poly([cx, 604, cx + 50, 604, cx + 10, 720, cx - 40, 720], "#22FFFFFF");
}, { wide: true });

const ICE = ["#FFFFFF", "#B8E4FA", "#5A9AD8"];

function card(face, draw) {
    return P.picture(232, 452, () => {
        P.softBox(2, 8, 212, 424, 22, 6, 0.6, "#061040");
        P.box(0, 0, 216, 428, 22, P.lin(0, 0, 160, 428, [...ICE, "#D8F4FF"]));
        P.box(5, 5, 206, 418, 18, P.down(5, 423, face));
        P.inside(draw);
        P.box(9, 9, 198, 410, 14, "#50FFFFFF", 1);
    }, { left: -8, top: -8 });
}
const folds = color => {
    for (const i of P.range(9)) P.rect(5 + i * 24, 5, 12, 420, P.across(5 + i * 24, 17 + i * 24, [P.alpha(color, 0), P.alpha(color, 0.16), P.alpha(color, 0)]));
};
exports["achievements/goods"] = card(["#2A3AA8", "#1A2078", "#10124C"], () => {
    folds("#9AB0FF");
    P.oval(108, 214, 84, 20, "#0A0C3C");
    P.oval(108, 208, 84, 20, P.down(188, 228, ["#4A5AD8", "#2A34A0"]));
    P.glow(108, 150, 110, 120, "#A8E8FF", 0.65);
});
exports["achievements/goods dim"] = card(["#3A4680", "#242C5C", "#181C40"], () => {
    folds("#8090C0");
    P.oval(108, 208, 84, 20, "#343E74");
});
exports["achievements/goods back"] = card(["#1E3A98", "#142468"], () => {
    for (const i of P.range(24))
        for (const j of P.range(12))
            P.poly(
                [
                    i * 24 - 60 + (j % 2) * 12, j * 40, i * 24 - 54 + (j % 2) * 12, j * 40 + 10, i * 24 - 60 + (j % 2) * 12, j * 40 + 20,
                    i * 24 - 66 + (j % 2) * 12, j * 40 + 10
                ],
                "#12B8E8FF");
});
exports["achievements/glitter"] = P.picture(260, 460, () => {
    P.glow(130, 200, 130, 200, "#D8F8FF", 0.8);
    P.sparkles([[40, 60, 20], [222, 100, 16], [206, 330, 20], [36, 290, 12], [132, 30, 12]], "#A8E8FF");
}, { density: 1 });
exports["achievements/sold"] = P.picture(120, 120, () => P.at(60, 60, 1, -12, () => {
    P.star(0, 3, 54, 0.88, 18, "#0A2A50");
    P.star(0, 0, 54, 0.88, 18, P.down(-54, 54, ["#7FE8F8", "#1A78B8"]));
    P.disc(0, 0, 40, "#B0FFFFFF", 2.5);
    P.line([-19, 1, -6, 15, 20, -15], "#FFFFFF", 10);
}));
