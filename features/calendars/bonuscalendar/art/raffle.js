// The raffle's stage, its tickets, and small things of the calendar.

const P = require("paint");
const table = require("./dravo.json");

exports["dailybonuscalendar/raffle/stage"] = P.backdrop(() => {
    P.rect(P.LEFT, 0, 1680, 720, P.rad(640, 300, 900, ["#7C1838", "#4C0C2C", "#1C0418"]));
    for (const i of P.range(34)) {
        const cx = i * 50 - 210;
        P.rect(cx, 84, 50, 520, P.across(cx, cx + 50, ["#6C0C20", "#D83048", "#A81830", "#58081C"]));
    }
    P.rect(P.LEFT, 84, 1680, 520, P.rad(640, 330, 840, [P.alpha("#FFB060", 0.35), P.alpha("#3C0418", 0.2), P.alpha("#1C0210", 0.8)]));
    for (const i of P.range(10)) {
        const cx = i * 180 - 260;
        P.curve([cx, 84, cx + 20, 190, cx + 160, 190, cx + 180, 84], P.down(84, 176, ["#C42438", "#F05060", "#7C1024"]));
        P.line(P.smooth([[cx, 88], [cx + 40, 150], [cx + 90, 166], [cx + 140, 150], [cx + 180, 88]]), P.gold(84, 176), 6);
    }
    P.rect(P.LEFT, 590, 1680, 130, P.down(590, 720, ["#C87C3C", "#7C3C1C", "#3C1808"]));
    for (const i of P.range(21)) P.line([[640 + (i - 10) * 90, 592], [640 + (i - 10) * 160, 720]], P.alpha("#2C0C04", 0.5), 3);
    P.rect(P.LEFT, 586, 1680, 8, P.gold(586, 594));
    P.headShade("#14020C", 0.8);
}, { wide: true });
exports["dailybonuscalendar/raffle/spotlight"] = P.picture(420, 520, () => {
    P.shaft(210, 0, 30, 210, 470, 190, "#FFF0C0", 0.95, 0.25);
    // It comes out of the curtain's folds.
    P.x.globalCompositeOperation = "destination-out";
    P.rect(0, 0, 420, 90, P.down(0, 90, ["#FFFFFF", "#00FFFFFF"]));
    P.x.globalCompositeOperation = "source-over";
    P.plinth(210, 430, 150, 30, 40, ["#FFF0C8", "#E09C4C", "#7C3C1C"], P.GOLD);
    P.glow(210, 300, 170, 150, "#FFF0C0", 0.7);
});
const paper = (colors, rim) => () => {
    const x = P.x;
    const shape = drop => {
        x.beginPath();
        x.moveTo(12, 4 + drop);
        x.lineTo(288, 4 + drop);
        x.arc(296, 36 + drop, 12, -Math.PI / 2, Math.PI / 2, true);
        x.lineTo(288, 68 + drop);
        x.lineTo(12, 68 + drop);
        x.arc(4, 36 + drop, 12, Math.PI / 2, -Math.PI / 2, true);
        x.closePath();
    };
    shape(5);
    P.fill("#66140210");
    shape(0);
    P.fill(P.down(0, 70, colors));
    P.stroke(rim, 2.5);
    for (const i of P.range(9)) P.disc(244, 10 + i * 7, 1.5, P.alpha("#5C2C0C", 0.5));
};
exports["dailybonuscalendar/raffle/ticket"] = P.picture(300, 78, paper(["#FFF8E0", "#FFDFA0"], "#E0A040"));
exports["dailybonuscalendar/raffle/ticket old"] = P.picture(300, 78, paper(["#C8BCC8", "#94889C"], "#6C6078"));
exports["dailybonuscalendar/raffle/slot"] = P.picture(300, 78, () => {
    P.box(6, 6, 288, 62, 12, "#5514020C");
    P.x.setLineDash([9, 8]);
    P.box(6, 6, 288, 62, 12, "#99FFC8A0", 2.5);
    P.x.setLineDash([]);
});
exports["dailybonuscalendar/raffle/lit"] = P.picture(56, 56, () => {
    P.glow(28, 28, 28, 28, "#FFC43A", 0.9);
    P.disc(28, 28, 23, P.gold(5, 51));
    P.disc(28, 28, 19, P.rad(28, 24, 22, ["#FFFFFF", "#FFE9A0", "#FFC43A"]));
});

for (const theme of ["default", "xmas2022", "halloween", "carnival", "egypt"]) {
    const { sky, lit } = table[`dailybonuscalendar${theme}/palette`];
    const currency = table[`dailybonuscalendar${theme}/images/currency/currency_icon`];
    exports[`dailybonuscalendar${theme}/stage`] = P.stage([lit, sky[2], sky[1], sky[0]], () => P.heap(154, 466, 250, 110, 25, 3));
    exports[`dailybonuscalendar${theme}/panel`] = P.picture(300, 640, () => {
        P.rect(0, 0, 300, 640, P.down(0, 640, [sky[0], sky[1], sky[2], sky[1], sky[0]]));
        P.rays(150, 190, 330, 14, lit, 0.35);
        P.glow(150, 190, 170, 170, lit, 0.8);
        P.motes(30, 4, 0, 0, 300, 640, lit);
        P.heap(150, 660, 190, 70, 18, 6);
        P.corners(22);
    });
    exports[`dailybonuscalendar${theme}/tile`] = P.picture(160, 160, () => {
        P.glow(80, 80, 80, 80, lit, 0.7);
        P.arch(34, 18, 92, 128, P.down(18, 146, [sky[3] ?? lit, sky[1]]));
        P.arch(42, 27, 76, 119, P.rad(80, 100, 80, ["#FFFFFF", "#FFF0A8", "#FFB726"]));
        P.rays(80, 90, 54, 10, "#FFFFFF", 0.5);
        P.kit(currency, 80, 100, 84, { shadow: 4 });
    });
    exports[`dailybonuscalendar${theme}/help/doors`] = P.picture(240, 176, () => {
        for (const [cx, size, open] of [[50, 0.72, true], [190, 0.72, false], [120, 1, true]]) {
            P.at(cx, 168, size, 0, () => {
                P.arch(-52, -138, 104, 138, P.down(-138, 0, P.GOLD));
                P.arch(-44, -129, 88, 129, open ? P.rad(0, -50, 90, ["#FFFFFF", "#FFE9A0", "#FFB726"]) : "#3C2C8C");
            });
        }
        P.kit(currency, 120, 112, 78, { shadow: 4 });
        P.kit("1f512", 190, 122, 46);
    });
}
exports["dailybonuscalendar/help/plus"] = P.picture(240, 176, () => {
    P.glow(120, 88, 110, 90, "#FFFFFF", 0.6);
    P.kit("1f39f-fe0f", 88, 92, 120, { turn: -10, shadow: 5 });
    P.kit("1f381", 160, 96, 112, { turn: 8, shadow: 5 });
});
exports["dailybonuscalendar/help/factory"] = P.picture(240, 176, () => {
    P.kit("1f3ed", 86, 80, 140, { shadow: 5 });
    for (const i of P.range(3)) P.kit("1f3c6", 120 + i * 44, 134, 62, { shadow: 4 });
});
exports["dailybonuscalendar/help/upgrades"] = P.picture(240, 176, () => {
    P.kit("2699-fe0f", 90, 88, 130, { shadow: 5 });
    P.kit("2b06-fe0f", 170, 92, 84, { shadow: 5 });
});
exports["dailybonuscalendar/help/tickets"] = P.picture(240, 176, () => {
    for (const i of P.range(3)) P.ticket(120, 52 + i * 34, 132, [3, 5, 4][i]);
});
exports["dailybonuscalendar/help/draw"] = P.picture(240, 176, () => {
    P.kit("1f3b0", 120, 86, 150, { shadow: 5 });
    P.confetti(40, 10, 10, 220, 150);
});
