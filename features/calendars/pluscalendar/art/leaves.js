// A tear-off calendar: warm paper on a coral back, or snowy paper on a blue one.
const P = require("paint");

const LOOKS = {
    default: {
        back: ["#FF9A7A", "#E8584C", "#A82C48"],
        paper: ["#FFFDF4", "#FFEBD4"],
        band: ["#FF7A5A", "#D83A44"],
        line: "#F2B49A",
        plus: ["#FFF0B0", "#FFCE5A"],
        sign: "1f31e",
    },
    winter: {
        back: ["#8AC8FF", "#3A78DC", "#1C3A94"],
        paper: ["#FFFFFF", "#E0F0FF"],
        band: ["#4AA4F0", "#2A5CC4"],
        line: "#A8CCF0",
        plus: ["#F0E4FF", "#C4A4F8"],
        sign: "2744-fe0f",
    },
};

for (const [theme, look] of Object.entries(LOOKS)) {
    exports[`pluscalendar${theme}/panel`] = P.picture(400, 640, () => {
        P.rect(0, 0, 400, 640, P.down(0, 640, look.back));
        P.rays(200, 60, 520, 18, "#FFFFFF", 0.16);
        P.glow(200, 40, 260, 140, "#FFF6D8", 0.6);
        P.sow(3);
        for (let i = 0; i < 26; i++) P.disc(P.rnd(0, 400), P.rnd(80, 640), P.rnd(2, 7), P.alpha("#FFFFFF", P.rnd(0.08, 0.2)));
        P.kit(look.sign, 36, 44, 50, { shadow: 3 });
        P.corners(22);
    });
    const leaf = (h, now) =>
        P.picture(
            380,
            h + 20,
            () => {
                P.softBox(0, 4, 364, h, 14, 7, 0.8);
                P.box(3, 8, 358, h - 4, 14, P.darker(look.paper[1], 1.25));
                P.box(0, 0, 364, h, 14, P.down(0, h, look.paper));
                P.inside(() => {
                    P.rect(0, 0, 64, h, P.down(0, h, now ? ["#FFD95A", "#F09A1E"] : look.band));
                    P.rect(216, 0, 148, h, P.down(0, h, look.plus));
                    for (let y = 14; y < h; y += 14) P.disc(64, y, 2.6, P.alpha(look.back[2], 0.35));
                });
                P.box(1, 1, 362, h - 2, 13, now ? "#F09A1E" : P.alpha(look.line, 0.9), now ? 3 : 1.5);
                for (const cx of [18, 46]) {
                    P.disc(cx, 10, 5, P.alpha(look.back[2], 0.6));
                    P.box(cx - 2.5, -6, 5, 16, 2.5, P.down(-6, 10, ["#FFFFFF", "#9AA0C8"]));
                }
            },
            { left: -8, top: -8 },
        );
    exports[`pluscalendar${theme}/leaf`] = leaf(112, false);
    exports[`pluscalendar${theme}/leaf tall`] = leaf(168, false);
    exports[`pluscalendar${theme}/leaf today`] = leaf(168, true);
    exports[`pluscalendar${theme}/gift`] = P.picture(380, 188, () => {
        P.at(8, 8, 1, 0, () => {
            P.softBox(0, 4, 364, 168, 16, 7, 0.8);
            P.box(0, 0, 364, 168, 16, P.down(0, 168, ["#A86AF5", "#6A2CC8", "#3A1478"]));
            P.inside(() => {
                P.rays(80, 84, 320, 18, "#FFE9A0", 0.4);
                P.glow(80, 84, 100, 100, "#FFE27A", 0.7);
            });
            P.box(1, 1, 362, 166, 15, "#FFC43A", 3);
        });
        P.kit("1f381", 88, 92, 132, { shadow: 5 });
    });
}

exports["pluscalendar/stamp"] = P.picture(92, 92, () =>
    P.at(46, 46, 1, -14, () => {
        P.disc(0, 0, 38, "#C81C9169", 5);
        P.disc(0, 0, 30, "#C81C9169", 2.5);
        P.line([-16, 1, -4, 14, 18, -13], "#E01C9169", 9);
    }),
);
