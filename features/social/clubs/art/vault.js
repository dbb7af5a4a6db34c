// The vault room and its safe, which grows richer from stage to stage.
const P = require("paint");

const STEEL = ["#E4F0FF", "#8FA8D8", "#4A5E9C", "#26345E"];
const TRIM = [["#F0B890", "#B06A3A", "#5A2C18"], ["#FFFFFF", "#B8C4E0", "#5C6A94"], P.GOLD, P.GOLD];

exports["clubs/vault room"] = P.backdrop(() => {
    P.rect(0, 0, 1280, 720, P.down(0, 720, ["#16224E", "#2C4482", "#1A2858"]));
    for (let row = 0; row < 5; row++)
        for (let i = 0; i < 8; i++) {
            const left = i * 190 - (row % 2) * 95, top = 84 + row * 112;
            P.box(left + 3, top + 3, 184, 106, 8, P.down(top, top + 106, ["#24B8D4FF", "#0AB8D4FF"]));
            for (const [x, y] of [[14, 14], [176, 14], [14, 98], [176, 98]]) P.disc(left + x, top + y, 3, "#50C8DCFF");
        }
    P.glow(470, 330, 430, 380, "#6FA8FF", 0.5);
    P.shaft(470, 60, 90, 470, 560, 260, "#CFE4FF", 0.5);
    P.rect(0, 590, 1280, 130, P.down(590, 720, ["#2A3C74", "#0E1636"]));
    P.rect(0, 588, 1280, 3, "#80A8C8FF");
    P.rect(0, 0, 1280, 78, P.down(0, 78, ["#0E1640", "#22306A"]));
    P.rect(0, 75, 1280, 3, "#7FA0E0");
});

function body(trim, stage) {
    P.shade(200, 384, 190, 26, 1);
    for (const left of [52, 300]) P.box(left, 366, 48, 22, 6, P.down(366, 388, [STEEL[2], STEEL[3]]));
    P.box(18, 18, 364, 354, 34, P.down(18, 372, trim));
    P.box(28, 28, 344, 334, 26, P.lin(28, 28, 372, 362, [STEEL[0], STEEL[1], STEEL[2], STEEL[3]]));
    P.box(50, 50, 300, 290, 20, P.down(50, 340, [STEEL[3], STEEL[2]]));
    if (stage > 1) P.corners(34);
    for (const cx of [39, 361]) for (const cy of [60, 128, 196, 264, 330]) P.stud(cx, cy, stage > 2 ? 7 : 5, [trim[0], trim[1], trim[2]]);
    if (stage === 4) for (const [cx, i] of [[110, 4], [200, 3], [290, 2]]) P.gem(cx, 39, 12, P.RARITY[i]);
}

/** Its corner lies at 64, 64 of the safe. */
function door(trim, stage) {
    P.box(0, 0, 272, 264, 22, P.down(0, 264, trim));
    P.box(8, 8, 256, 248, 16, P.lin(0, 0, 272, 264, [STEEL[0], STEEL[1], STEEL[2]]));
    P.box(26, 26, 220, 212, 12, P.lin(0, 0, 272, 264, [STEEL[1], STEEL[2], STEEL[1]]));
    P.disc(136, 132, 84, P.rad(136, 118, 90, [STEEL[2], STEEL[3]]));
    P.disc(136, 132, 84, P.down(48, 216, trim), 7);
    for (const [x, y] of [[42, 42], [230, 42], [42, 222], [230, 222]]) P.stud(x, y, 7, trim);
    for (const y of [60, 188]) P.box(-8, y, 24, 34, 6, P.across(-8, 16, trim));
    if (stage > 2) P.rays(136, 132, 80, 12, "#FFE9A0", 0.3);
}

function wheel(cx, cy) {
    for (let i = 0; i < 6; i++)
        P.at(cx, cy, 1, i * 60, () => {
            P.box(-6, -58, 12, 58, 5, P.across(-6, 6, P.GOLD));
            P.disc(0, -56, 9, P.rad(-3, -59, 12, ["#FFFFFF", "#FFC43A", "#C96A08"]));
        });
    P.disc(cx, cy, 40, P.down(cy - 40, cy + 40, P.GOLD), 9);
    P.disc(cx, cy, 18, P.rad(cx - 4, cy - 6, 24, ["#FFF6C9", "#FFC43A", "#B85E04"]));
}

for (const stage of [1, 2, 3, 4]) {
    const trim = TRIM[stage - 1];
    exports[`clubs/challenge/vault/img_safe_${stage}`] = P.picture(400, 400, () => {
        body(trim, stage);
        P.at(64, 64, 1, 0, () => door(trim, stage));
        wheel(200, 196);
        P.sparkles([[92, 86, 8 + stage * 2], [318, 300, 6 + stage * 2]]);
    });
    exports[`clubs/challenge/vault/img_safe_${stage}_open`] = P.picture(400, 400, () => {
        body(trim, stage);
        P.box(64, 64, 272, 264, 18, P.rad(200, 230, 210, ["#FFE9A0", "#E8940F", "#5A2408"]));
        P.inside(() => {
            P.glow(200, 210, 170, 150, "#FFF6C9", 0.9);
            P.heap(200, 330, 150, 60 + stage * 24, 22, stage);
            P.sparkles([[130, 180, 14], [270, 160, 17], [210, 130, 10]]);
        });
    });
    exports[`clubs/challenge/vault/door ${stage}`] = P.picture(272, 272, () => door(trim, stage));
}
exports["clubs/challenge/vault/wheel"] = P.picture(136, 136, () => wheel(68, 68));

exports["clubs/steel stage"] = P.stage(["#E4F0FF", "#6FA0F0", "#2C4482", "#141C4A"], () => {
    P.plinth(154, 366, 132, 26, 40, ["#B8D0FF", "#5A74B8", "#1C2858"], P.GOLD);
});
