/*
 * Builds a rig for ice covers in three strengths straight from an SVG sheet held in the code,
 * without a PieceRig. Ice parses the sheet into parts by id, sets up bones and slots, fills one
 * skin for each strength and then adds the movements. Scales act on root and turns on body, so the
 * two can run together, while tints act on single slots. An id in the sheet must agree with the
 * name that Ice asks for.
 */
namespace Velvet.Tools.Skeletons;

public sealed partial class Pieces
{
    private static Rig Ice()
    {
        var rig = CellRig("Level/Additions/SkelAddition");
        var parts = Drawing.Parse(Sheet(IceParts), "ice/");

        // All three bones stand at 100, 100, the middle of the tiles: the rect of layer1 runs from
        // 21 to 179, that of layer3 from 18 to 182. Scales and turns therefore keep the tile in
        // place.
        rig.Bone("root", null, 100, 100);
        rig.Bone("body", "root", 100, 100);
        rig.Bone("shine", "body", 100, 100);
        // Slots are drawn in the order they are added, so the rim and cracks lie on the ice and
        // the shine adds its light over them.
        rig.Slot("body", "body");
        rig.Slot("rim", "body");
        rig.Slot("cracks", "body");
        rig.Slot("shine", "shine", blend: "additive");
        foreach (var strength in Enumerable.Range(1, 3))
        {
            var skin = rig.Skin($"IceLayer_{strength}");
            skin.Region("body", parts[$"layer{strength}"]);
            skin.Region("shine", parts["shine"]);
            // Cracks belong to strength 1 and the frosted rim to strength 3; strength 2 has
            // neither. A slot for which the skin has no picture stays empty, so the movements need
            // not know the strength.
            if (strength == 1) skin.Region("cracks", parts["cracks"]);
            if (strength == 3) skin.Region("rim", parts["frost"]);
        }

        // Only the alpha changes, from 90 to E0 and back within 3 seconds, so the loop closes.
        rig.Animation("still", a => a.Tint("shine", (0, "FFFFFF90"), (1.5f, "FFFFFFE0"), (3, "FFFFFF90")));
        rig.Animation("appear", a =>
        {
            a.Scale("root", (0, 0.7f, 0.7f), (0.2f, 1.06f, 1.06f), (0.32f, 1, 1));
            foreach (var slot in new[] { "body", "rim", "shine" }) a.Tint(slot, (0, "FFFFFF00"), (0.2f, "FFFFFFFF"));
        });
        rig.Animation("hit", a =>
        {
            // Both tracks return to rest at 0.26, the scale to 1 and the turn to 0, so that a hit
            // leaves no trace.
            a.Scale("root", (0, 1, 1), (0.06f, 0.93f, 0.93f), (0.16f, 1.04f, 1.04f), (0.26f, 1, 1));
            a.Rotate("body", (0, 0), (0.05f, 3), (0.12f, -3), (0.26f, 0));
        });
        rig.Animation("eliminate", a =>
        {
            a.Scale("root", (0, 1, 1), (0.08f, 0.94f, 0.94f), (0.3f, 1.2f, 1.2f));
            // A tint reaches one slot and not those beside it, so each of the four must be named
            // here, or it would stay behind opaque. The ice holds its colour until 0.12 and is
            // clear at 0.3, when the scale reaches 1.2.
            foreach (var slot in new[] { "body", "rim", "cracks", "shine" }) a.Tint(slot, (0, "FFFFFFFF"), (0.12f, "FFFFFFFF"), (0.3f, "FFFFFF00"));
        });
        return rig;
    }

    /// <summary>
    /// The ice thickens through its gradients: the middle stop has an opacity of 0.3 in thin, 0.5
    /// in firm and 0.74 in thick. Frost and shine are clipped to the tile, so they cannot stick out
    /// over its round corners. The cracks draw one path twice, in blue and 2 lower beneath the
    /// white, so a change to the path must be made in both.
    /// </summary>
    private const string IceParts = """
        <defs>
          <linearGradient id="thin" x1="0" y1="0" x2="1" y2="1"><stop offset="0" stop-color="#e4f8ff" stop-opacity="0.620"/><stop offset="0.450" stop-color="#8fd8ff" stop-opacity="0.300"/><stop offset="1" stop-color="#c9f0ff" stop-opacity="0.550"/></linearGradient>
          <linearGradient id="firm" x1="0" y1="0" x2="1" y2="1"><stop offset="0" stop-color="#dcf6ff" stop-opacity="0.820"/><stop offset="0.450" stop-color="#74caff" stop-opacity="0.500"/><stop offset="1" stop-color="#b4e8ff" stop-opacity="0.750"/></linearGradient>
          <linearGradient id="thick" x1="0" y1="0" x2="1" y2="1"><stop offset="0" stop-color="#e8faff" stop-opacity="0.940"/><stop offset="0.450" stop-color="#58b6f8" stop-opacity="0.740"/><stop offset="1" stop-color="#9cdcff" stop-opacity="0.920"/></linearGradient>
          <clipPath id="tile"><rect x="23" y="23" width="154" height="154" rx="30"/></clipPath>
        </defs>
        <g id="layer1"><g filter="url(#soft-6-3f9be0-80)"><rect x="21" y="21" width="158" height="158" rx="32" fill="url(#thin)"/></g><rect x="23.500" y="23.500" width="153" height="153" rx="30" fill="none" stroke="#fff" stroke-opacity="0.750" stroke-width="5"/></g>
        <g id="layer2"><g filter="url(#soft-8-2f86d8-85)"><rect x="21" y="21" width="158" height="158" rx="32" fill="url(#firm)"/></g><rect x="24" y="24" width="152" height="152" rx="30" fill="none" stroke="#fff" stroke-opacity="0.900" stroke-width="6"/>
          <g fill="#fff" opacity="0.700"><circle cx="52" cy="140" r="5"/><circle cx="66" cy="151" r="3"/><circle cx="146" cy="58" r="4"/></g></g>
        <g id="layer3"><g filter="url(#soft-11-1f6cc8-90)"><rect x="18" y="18" width="164" height="164" rx="34" fill="url(#thick)"/></g><rect x="22" y="22" width="156" height="156" rx="31" fill="none" stroke="#fff" stroke-width="8"/>
          <g fill="#fff" opacity="0.800"><circle cx="54" cy="142" r="6"/><circle cx="70" cy="153" r="3.500"/><circle cx="146" cy="62" r="5"/><circle cx="133" cy="51" r="3"/></g></g>
        <g id="frost" clip-path="url(#tile)"><path d="M18 18H182V52C168 46 160 64 148 54C138 46 132 60 122 52C112 44 104 66 92 58C80 50 76 72 62 62C50 54 46 78 34 70C28 66 24 74 18 72Z" fill="#fff" opacity="0.920" filter="url(#soft-5-7cc4f2-0)"/></g>
        <g id="cracks" fill="none" stroke-linecap="round" stroke-linejoin="round"><path d="M104 92L84 74L88 56L70 38M104 92L130 80L140 60L160 52M104 92L98 118L76 130L72 156M104 92L128 112L130 138L150 156M84 74L58 80M130 138L112 154M128 112L156 108" stroke="#2f86d8" stroke-opacity="0.450" stroke-width="5" transform="translate(0 2)"/><path d="M104 92L84 74L88 56L70 38M104 92L130 80L140 60L160 52M104 92L98 118L76 130L72 156M104 92L128 112L130 138L150 156M84 74L58 80M130 138L112 154M128 112L156 108" stroke="#fff" stroke-width="4"/></g>
        <g id="shine" clip-path="url(#tile)"><path d="M20 112L112 20H144L20 144Z" fill="#fff" opacity="0.240"/><path d="M20 160L160 20H170L20 170Z" fill="#fff" opacity="0.170"/></g>
        """;
}
