// Waving flags by the two letters of their country, with a white hem, so that dark ones stand out of the night.
const P = require("paint");

const TEAMS = "AR AU BE BR CM CA CR HR DK EC GB FR DE GH IR JP KR MX MA NL PL PT QA SA SN RS ES CH TN US UY".split(" ");
/** Britain's best known team has a flag of its own. */
const ENGLAND = "1f3f4-e0067_e0062_e0065_e006e_e0067";
const letter = sign => (0x1f1e6 + sign.charCodeAt(0) - 65).toString(16);

for (const team of TEAMS)
    exports[`worldcup/images/flags/${team}`] = P.picture(312, 250, x => {
        const code = team === "GB" ? ENGLAND : `${letter(team[0])}-${letter(team[1])}`;
        P.kit(code, 156, 125, 306, { tint: "#FFFFFF", shadow: 6 });
        P.layer({}, () => {
            P.kit(code, 156, 125, 292);
            P.x.globalCompositeOperation = "source-atop";
            P.rect(0, 0, 312, 250, P.lin(10, 95, 302, 155, [
                [0, "#1AFFFFFF"], [0.16, "#4DFFFFFF"], [0.34, "#00FFFFFF"], [0.35, "#000A003C"], [0.54, "#3D0A003C"], [0.7, "#000A003C"],
                [0.71, "#00FFFFFF"], [0.86, "#3DFFFFFF"], [1, "#00FFFFFF"]
            ]));
            P.x.globalCompositeOperation = "source-over";
        });
    }, { density: 1.5 });
