namespace Velvet.Tools.Skeletons;

/// <summary>Clouds that close over the whole screen from both sides, and part again: between two maps, and before the house on the hill.</summary>
public sealed class Clouds : Family
{
    private const float Width = 1080;
    private const float Height = 1920;

    /// <summary>Drawn at half its size: a cloud has no edges to be sharp.</summary>
    private const float Size = 2.4f;

    private const float CloseTime = 0.7f;

    /// <summary>Clouds from the top down, each a little later than the one before, from alternate sides.</summary>
    private static readonly (float X, float Y)[] Places =
        [(-250, -820), (250, -700), (-270, -330), (260, -180), (-250, 170), (270, 330), (-260, 690), (250, 840)];

    /// <summary>One cloud of many balls: its shaded side below, its lit one above.</summary>
    private const string Cloud = """
        <svg xmlns="http://www.w3.org/2000/svg" width="520" height="440" viewBox="0 0 520 440">
          <defs>
            <linearGradient id="puff" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="#ffffff"/><stop offset="0.600" stop-color="#ffeaf4"/><stop offset="1" stop-color="#f6c2e4"/></linearGradient>
          </defs>
          <g id="cloud"><g filter="url(#soft-10-b070c8-60)">
            <circle cx="120" cy="240" r="96" fill="url(#puff)"/><circle cx="400" cy="240" r="100" fill="url(#puff)"/><circle cx="190" cy="300" r="104" fill="url(#puff)"/>
            <circle cx="330" cy="300" r="104" fill="url(#puff)"/><circle cx="200" cy="150" r="110" fill="url(#puff)"/><circle cx="320" cy="140" r="112" fill="url(#puff)"/>
            <circle cx="260" cy="220" r="150" fill="url(#puff)"/></g></g>
        </svg>
        """;

    public override string Page => "Map/clouds";

    public override IEnumerable<Rig> Make()
    {
        var cloud = Drawing.Parse(Cloud, "cloud/")["cloud"];
        var rig = new Rig("Map/Clouds", 260, 220, Width, Height);
        rig.Bone("root", null, 260, 220);
        for (var i = 0; i < Places.Length; i++)
        {
            rig.Bone($"cloud{i}", "root", 260, 220);
            rig.Slot($"cloud{i}", $"cloud{i}");
            rig.Skin().Region($"cloud{i}", cloud);
        }
        rig.Animation("in", static a => Pass(a, isClosing: true));
        rig.Animation("out", static a => Pass(a, isClosing: false));
        rig.Animation("still", static a =>
        {
            foreach (var (i, (x, y)) in Places.Index())
            {
                Stand(a, i);
                a.Move($"cloud{i}", (0, x, y), (2, x + 14 * Side(i), y + 6), (4, x, y));
            }
        });
        return [rig];
    }

    private static void Pass(Movement a, bool isClosing)
    {
        foreach (var (i, (x, y)) in Places.Index())
        {
            Stand(a, i);
            var (away, late) = (x + Side(i) * Width, 0.03f * (i + 1));
            if (isClosing) a.Move($"cloud{i}", (0, away, y), (late, away, y), (late + CloseTime * 0.6f, x - Side(i) * 40, y), (late + CloseTime, x, y));
            else a.Move($"cloud{i}", (0, x, y), (late, x, y), (late + CloseTime * 0.4f, x + Side(i) * 260, y), (late + CloseTime, away, y));
        }
    }

    private static void Stand(Movement a, int cloud) => a.Scale($"cloud{cloud}", (0, Size * -Side(cloud), Size));

    /// <summary>-1 from the left, 1 from the right.</summary>
    private static int Side(int cloud) => cloud % 2 == 0 ? -1 : 1;
}
