using Velvet.Popups;

namespace Velvet.Tools.Skeletons;

public sealed partial class Pieces
{
    /// <summary>A colour of jelly: its shape as SVG, from its lit top to its deep foot, and how far its face sits below the middle.</summary>
    private readonly record struct Jelly(int Number, string Shape, string Light, string Base, string Deep, string Shade, float Face = 0, float GlossX = 68, float GlossY = 62, float GlossTurn = -35);

    private static readonly Jelly[] Colours =
    [
        new(1, """<path d="M100 168C62 143 29 114 29 78C29 50 50 33 71 33C84 33 94 39 100 49C106 39 116 33 129 33C150 33 171 50 171 78C171 114 138 143 100 168Z" stroke-width="6"/>""",
            "ff8d95", "f7304d", "c90f45", "8c0034", -8, 62, 60),
        new(2, """<path d="M100 31C108 52 156 84 156 120A56 50 0 0 1 44 120C44 84 92 52 100 31Z" stroke-width="8"/>""",
            "86e0ff", "23a4fa", "0f63d6", "0a3a9e", 14, 72, 92, -50),
        new(3, """<rect x="39" y="39" width="122" height="122" rx="34" stroke-width="8"/>""",
            "c2f26a", "53c93f", "1f9a48", "0c5e3c", 4, 70, 60, -20),
        new(4, """<path d="M100 41L118.800 80.100L161.800 85.900L130.400 115.900L138.200 158.600L100 138L61.800 158.600L69.600 115.900L38.200 85.900L81.200 80.100Z" stroke-width="28"/>""",
            "fff58a", "ffce26", "fb9a12", "c06200", 6, 92, 52, -62),
        new(5, """<path d="M33 100C33 60 62 33 100 33C138 33 167 60 167 100V142H33Z"/><circle cx="56" cy="142" r="23"/><circle cx="100" cy="146" r="24"/><circle cx="144" cy="142" r="23"/>""",
            "dcaeff", "a05af2", "6c2ccc", "40109a", -2, 70, 62),
        new(6, """<circle cx="55" cy="56" r="25"/><circle cx="145" cy="56" r="25"/><ellipse cx="100" cy="106" rx="67" ry="61"/>""",
            "e9b07e", "b8703f", "854524", "4d210f", 6, 72, 66),
        new(7, """<circle cx="100" cy="55" r="29"/><circle cx="143" cy="84" r="29"/><circle cx="127" cy="135" r="29"/><circle cx="73" cy="135" r="29"/><circle cx="57" cy="84" r="29"/><circle cx="100" cy="100" r="46"/>""",
            "ffd3ec", "ff8acb", "ee56a8", "ab1f72", 2, 92, 48, -20),
    ];

    private static Rig Jellies()
    {
        var rig = CellRig("Level/Elements/SkelBrick");
        var bodies = Drawing.Parse(Sheet(string.Concat(Colours.Select(Body))), "brick/");
        var face = Drawing.Parse(Sheet(JellyFace), "brick/");

        rig.Bone("root", null, 100, 100);
        rig.Bone("base", "root", 100, 168);
        rig.Bone("body", "base", 100, 100);
        rig.Bone("gloss", "body", 100, 100);
        rig.Bone("face", "body", 100, 104);
        rig.Bone("cheeks", "face", 100, 118);
        rig.Bone("eye-left", "face", 79, 101);
        rig.Bone("eye-right", "face", 121, 101);
        rig.Bone("mouth", "face", 100, 117);
        rig.Bone("halo", "root", 100, 100);

        rig.Slot("halo", "halo", null, blend: "additive");
        rig.Slot("body", "body");
        rig.Slot("gloss", "gloss");
        rig.Slot("cheeks", "cheeks");
        rig.Slot("eye-left", "eye-left");
        rig.Slot("eye-right", "eye-right");
        rig.Slot("mouth", "mouth");
        rig.Slot("flash", "body", null, blend: "additive");

        foreach (var colour in Colours)
        {
            var skin = rig.Skin($"brick{colour.Number}_0");
            skin.Region("body", bodies[$"body{colour.Number}"]);
            skin.Region("gloss", bodies[$"gloss{colour.Number}"]);
            foreach (var slot in new[] { "cheeks", "eye-left", "eye-right", "mouth" })
            {
                var region = skin.Region(slot, face[slot]);
                region["y"] = Rig.Round((float)region["y"]! - colour.Face);
            }

            skin.Region("flash", bodies[$"body{colour.Number}"])["color"] = "FFFFFF88";
        }

        rig.Skin().Region("halo", face["halo"]);
        MoveOnBoard(rig, ["eye-left", "eye-right"]);
        return rig;
    }

    private const string JellyFace = """
        <g id="halo"><circle cx="100" cy="100" r="62" fill="#fff3b0" opacity="0.8" filter="url(#blur-14)"/></g>
        <g id="cheeks"><g fill="#ff4f8a" opacity="0.42" filter="url(#blur-3)"><ellipse cx="62" cy="119" rx="10" ry="6"/><ellipse cx="138" cy="119" rx="10" ry="6"/></g></g>
        <g id="eye-left"><ellipse cx="79" cy="101" rx="8.500" ry="11.500" fill="#35102f"/><circle cx="76" cy="96.500" r="3.800" fill="#fff"/><circle cx="82" cy="106" r="1.900" fill="#fff" opacity="0.75"/></g>
        <g id="eye-right"><ellipse cx="121" cy="101" rx="8.500" ry="11.500" fill="#35102f"/><circle cx="118" cy="96.500" r="3.800" fill="#fff"/><circle cx="124" cy="106" r="1.900" fill="#fff" opacity="0.75"/></g>
        <g id="mouth"><path d="M89 113C91 126 109 126 111 113Z" fill="#5a1038" stroke="#5a1038" stroke-width="3" stroke-linejoin="round"/><ellipse cx="100" cy="121" rx="5.500" ry="2.800" fill="#ff7d9c"/></g>
        """;

    private static string Body(Jelly jelly) => $"""
        <g id="body{jelly.Number}">
          <linearGradient id="fill{jelly.Number}" gradientUnits="userSpaceOnUse" x1="86" y1="28" x2="106" y2="172">
            <stop offset="0" stop-color="#{jelly.Light}"/><stop offset="0.450" stop-color="#{jelly.Base}"/><stop offset="1" stop-color="#{jelly.Deep}"/>
          </linearGradient>
          <g filter="url(#soft-9-{jelly.Shade}-50)" fill="url(#fill{jelly.Number})" stroke="url(#fill{jelly.Number})" stroke-width="0" stroke-linejoin="round">{jelly.Shape}</g>
          <ellipse cx="98" cy="140" rx="34" ry="11" fill="#{jelly.Light}" opacity="0.500" filter="url(#blur-7)"/>
        </g>
        <g id="gloss{jelly.Number}" fill="#ffffff" transform="rotate({jelly.GlossTurn} {jelly.GlossX} {jelly.GlossY})">
          <ellipse cx="{jelly.GlossX}" cy="{jelly.GlossY}" rx="17" ry="8.500" opacity="0.800" filter="url(#blur-1.5)"/>
          <circle cx="{jelly.GlossX - 26}" cy="{jelly.GlossY + 3}" r="4" opacity="0.700" filter="url(#blur-0.8)"/>
        </g>
        """;

    private static string Sheet(string parts) => $"""<svg xmlns="http://www.w3.org/2000/svg" width="200" height="200" viewBox="0 0 200 200">{parts}</svg>""";
}
