const P = require("paint");
const W = 300, H = 420;

// Crimped bags of foil, from plain paper to a galaxy.
const TIERS = {
    "tier-1": [["#F0EAE0", "#B8AEA6", "#7A706E"], 1],
    "tier-2": [["#A8F08A", "#2FA85A", "#0B5A38"], 2],
    "tier-3": [["#9AE0FF", "#2A7AE0", "#123A94"], 3],
    "tier-4": [["#FFB0DC", "#D83A94", "#7A0E58"], 4],
    "tier-5": [["#FFF0A8", "#F2A01E", "#A04A04"], 5],
    galaxy: [["#5A34E8", "#2A1490", "#10064A"], 0],
    _fallback: [["#C8B0FF", "#7A4AE0", "#3A1890"], 1],
};

function bag(x) {
    x.beginPath();
    x.moveTo(12, 8);
    for (let i = 1; i <= 34; i++) x.lineTo(12 + (i * 276) / 34, i % 2 ? 2 : 8);
    x.bezierCurveTo(278, 130, 278, 290, 290, H - 10);
    for (let i = 1; i <= 34; i++) x.lineTo(290 - (i * 280) / 34, i % 2 ? H - 4 : H - 10);
    x.bezierCurveTo(22, 290, 22, 130, 12, 8);
    x.closePath();
}

for (const [name, [colors, stars]] of Object.entries(TIERS))
    exports[`stickercollection/graphics/booster/pack-${name}`] = P.picture(W, H, x => {
        const galaxy = name === "galaxy", chance = P.dice(6);
        bag(x);
        P.fill(P.down(0, H, colors));
        P.inside(() => {
            if (galaxy) {
                P.glow(80, 140, 190, 140, "#F050C8", 0.85);
                P.glow(240, 260, 180, 150, "#30C8FF", 0.7);
                for (const i of P.range(110)) P.disc(chance() * W, chance() * H, 0.7 + chance() * chance() * 2, P.alpha("#FFFFFF", 0.85));
            } else {
                P.rays(W / 2, 190, 330, 18, colors[0], 0.5);
                P.glow(W / 2, 190, 150, 150, "#FFFFFF", 0.45);
            }
            for (const y of [0, H - 44]) {
                P.rect(0, y, W, 44, P.down(y, y + 44, [P.alpha("#FFFFFF", 0.75), P.alpha(colors[1], 0.7), P.alpha(colors[2], 0.85)]));
                for (const i of P.range(31)) P.rect(i * 9.8, y, 3.4, 44, P.alpha(colors[2], 0.35));
            }
            P.rect(0, 0, W, H, P.across(0, W, [
                P.alpha("#0E003C", 0.5), [0.1, P.alpha("#FFFFFF", 0.4)], [0.2, P.alpha("#FFFFFF", 0)], [0.82, P.alpha("#0E003C", 0)],
                [0.92, P.alpha("#FFFFFF", 0.16)], [1, P.alpha("#0E003C", 0.5)]
            ]));
            P.poly([190, 0, 232, 0, 120, H, 78, H], P.alpha("#FFFFFF", 0.1));
        }, () => bag(x));
        if (galaxy) P.kit("1fa90", W / 2, 176, 176, { shadow: 6 });
        else if (stars === 1) P.kit("2b50", W / 2, 178, 150, { shadow: 6 });
        else
            for (const i of P.range(stars)) {
                const t = i - (stars - 1) / 2, size = [0, 0, 104, 96, 82, 74][stars];
                P.kit("2b50", W / 2 + t * size * 0.68, 150 + Math.abs(t) * 18 + (i % 2) * size * 0.5, size, { turn: t * 9, shadow: 5 });
            }
        P.sparkles([[62, 88, 11], [244, 96, 9], [236, 250, 12], [60, 262, 9]], "#FFFFFF");
    });

exports["stickercollection/cut line"] = P.picture(470, 10, () => {
    for (let left = 0; left < 470; left += 20) P.box(left, 2, 11, 5, 2.5, "#FFFFFF");
});

// The boxes of the star shop: orange, blue and gold.
for (const [number, colors, gems] of [
    [1, ["#FFB86A", "#E8662A", "#8A2A0A"], ["#FFE9C0", "#FF9A3A", "#A03A08"]],
    [2, ["#8AD8FF", "#2A7AE0", "#10368A"], ["#D8F4FF", "#3FB4F5", "#144AA8"]],
    [3, ["#FFF0A8", "#F2B01E", "#A05A04"], ["#FFE0F0", "#FF5A9A", "#A01048"]],
]) {
    const metal = ["#FFF9DA", "#FFC43A", "#A85A08"];
    const draw = open => () => {
        P.shade(150, 246, 140, 20, 0.8);
        P.glow(150, 120, 140, 120, gems[1], 0.5);
        if (open) {
            P.glow(150, 116, 150, 110, "#FFF3C0", 1);
            P.rays(150, 120, 150, 16, "#FFE9A0", 0.9);
        }
        // The lid, over the body or thrown back behind it.
        P.at(150, open ? 92 : 126, [1, open ? 0.62 : 1], 0, () => {
            P.outline([[-120, 0], [-122, -92, 0, -96], [122, -92, 120, 0]], P.down(-92, 0, open ? [colors[2], colors[1]] : colors));
            for (const left of [-104, -12, 80])
                P.inside(() => P.rect(left, -100, 24, 100, P.down(-92, 0, metal)),
                    () => P.outline([[-120, 0], [-122, -92, 0, -96], [122, -92, 120, 0]]));
            P.box(-124, -12, 248, 16, 6, P.down(-12, 4, metal));
        });
        P.box(32, 128, 236, 112, 12, P.down(128, 240, [colors[1], colors[2]]));
        for (const left of [46, 230]) P.box(left, 128, 24, 112, 4, P.down(128, 240, metal));
        P.box(28, 122, 244, 18, 7, P.down(122, 140, metal));
        P.box(28, 228, 244, 16, 7, P.down(228, 244, metal));
        P.disc(150, 150, 36, P.down(114, 186, metal));
        P.gem(150, 150, 27, gems);
        P.kit("2b50", 150, 148, 36, { shadow: 2 });
        P.sparkles([[74, 60, 12], [232, 80, 9], [252, 178, 8]]);
    };
    exports[`stickercollection/graphics/star-shop/star-box-${number}`] = P.picture(300, 266, draw(false));
    exports[`stickercollection/graphics/star-shop/star-box-${number} open`] = P.picture(300, 266, draw(true));
}
