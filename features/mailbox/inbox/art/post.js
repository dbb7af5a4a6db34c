const P = require("paint");
const { stamp, postmark, dot } = require("./dravo.json")["mailbox/palette"];

// The pole below the mailbox, with its flower bed.
exports["mailbox/pole"] = P.picture(170, 575, (x, w, h) => {
    P.glow(86, h - 12, 84, 16, "#050018", 0.9);
    P.box(67, 0, 36, h - 8, 2, P.across(68, 102, ["#8A5444", "#C08A64", "#A06A50", "#5E3440"]));
    P.box(67, 0, 36, h - 8, 2, P.down(0, h, [[0, "#99140646"], [0.05, "#00140646"], [1, "#73140646"]]));
    for (const [left, from, to] of [[78, 70, 150], [91, 190, 300], [80, 330, 420]])
        P.line([left, from, left, to], "#4D3C1428", 1.5);
    for (const [middle, r] of [[44, 26], [124, 24], [84, 38]])
        P.disc(middle, h, r, P.down(h - r, h, ["#3FB868", "#0F6048"]));
    P.kit("1f337", 45, 519, 74, { turn: -12, shadow: 4 });
    P.kit("1f33c", 115, 537, 52, { turn: 10, shadow: 3 });
});

function airMail(w, h) {
    P.rect(0, 0, w, h, "#FFF3E0");
    for (let i = -1; i < w / 40; i++)
        P.poly([i * 40 + 8, 0, i * 40 + 32, 0, i * 40 + 32 - h, h, i * 40 + 8 - h, h], i % 2 ? "#3A8CF0" : "#F0584A");
}
exports["mailbox/air mail"] = P.picture(977, 8, (x, w, h) => airMail(w, h));

exports["mailbox/postmark"] = P.picture(84, 84, () => {
    P.disc(42, 42, 39, P.alpha(postmark, 0.85), 2.5);
    P.disc(42, 42, 33, P.alpha(postmark, 0.5), 1.2);
});

exports["mailbox/dot"] = P.picture(26, 26, () => {
    P.disc(13, 13, 13, "#FFFFFF");
    P.disc(13, 13, 10, P.down(3, 23, dot));
});

for (const [name, light] of [["stamp", "#C9A6FF"], ["stamp gold", "#FFDD62"]]) {
    exports[`mailbox/${name}`] = P.picture(106, 110, (x, w, h) => {
        P.rect(0, 0, w, h, P.down(0, h, stamp));
        P.glow(w / 2, 42, 52, 42, light, 0.7);
        x.globalCompositeOperation = "destination-out";
        for (let i = 0; i <= 9; i++) {
            for (const [cx, cy] of [[(i * w) / 9, 0], [(i * w) / 9, h], [0, (i * h) / 9], [w, (i * h) / 9]])
                P.disc(cx, cy, 3.4, "#000000");
        }
    });
}

// An envelope of 340 x 210, torn along its upper edge.
const tear = P.range(18).flatMap(i => [i * 20, i % 2 ? 34 : 44]);
function envelope() {
    P.box(0, 0, 340, 210, 14, P.down(0, 210, ["#FFFCF2", "#EBD6B4"]));
    P.inside(() => {
        P.poly([0, 210, 170, 96, 340, 210], P.down(96, 210, ["#F6E6CA", "#E2C8A0"]));
        P.poly([0, 6, 170, 140, 340, 6], "#33804A20");
        P.poly([0, 0, 170, 130, 340, 0], P.down(0, 130, ["#FFFFFF", "#FBEFD8"]));
        for (const top of [0, 198]) P.at(0, top, 1, 0, () => airMail(340, 12));
    });
    P.disc(170, 128, 33, "#55601020");
    P.disc(170, 124, 32, P.down(92, 156, ["#F5487E", "#B00A44"]));
    P.disc(170, 124, 24, "#66FFC0D4", 2);
    P.kit("2b50", 170, 123, 34);
}
exports["mailbox/envelope"] = P.picture(340, 210, () => {
    P.poly([...tear, 340, 210, 0, 210]);
    P.inside(envelope);
});
exports["mailbox/envelope strip"] = P.picture(340, 46, () => {
    P.poly([...tear.map((value, i) => value + (i % 2)), 340, 0, 0, 0]);
    P.inside(envelope);
});

exports["mailbox/cat"] = P.picture(320, 300, () => {
    P.shade(160, 278, 140, 16, 0.5);
    P.kit("1f4ed", 176, 186, 236, { shadow: 5 });
    // Curled up on the roof.
    const fur = (top, bottom) => P.down(top, bottom, ["#FFC466", "#F08A2A"]);
    P.oval(190, 100, 72, 40, fur(60, 140));
    for (const left of [182, 204, 226]) P.svg(`M${left} 64 q8 14 2 28`, "#D96F1C", 7);
    P.svg("M254 108 q30 16 20 52 q-6 18 -20 16", "#F59A34", 18);
    for (const side of [-1, 1]) {
        P.poly([126 + side * 40, 92, 126 + side * 38, 48, 126 + side * 8, 72], "#F7A23C");
        P.poly([126 + side * 33, 78, 126 + side * 33, 59, 126 + side * 18, 72], "#FF9DB8");
    }
    P.oval(126, 102, 45, 36, fur(66, 150));
    P.oval(126, 117, 20, 14, "#FFF3DC");
    for (const side of [-1, 1]) {
        P.svg(`M${116 + side * 20} 99 q10 10 20 0`, "#5A2A10", 3.5);
        P.svg(`M126 115 q${side * 4} 8 ${side * 10} 3`, "#5A2A10", 2);
        P.oval(126 + side * 26, 137, 16, 9, "#FFE9C4");
    }
    P.poly([121, 109, 131, 109, 126, 116], "#F0587E");
    P.kit("1f4a4", 56, 44, 64, { turn: -8 });
});
