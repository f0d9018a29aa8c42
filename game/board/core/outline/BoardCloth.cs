namespace Velvet.BoardCore;

/// <summary>The colours of the board's frame and of the cloth below its floor. They belong to the place where the chapter plays.</summary>
/// <param name="Edge">The outer ring of the frame, and the inner one a little lighter.</param>
/// <param name="Lip">What stands below it.</param>
public sealed record BoardCloth(string Edge, string Inner, string Lip, string Top, string Middle, string Bottom)
{
    private static readonly BoardCloth Evening = new("9A63CF", "D5A9EF", "4A2275", "5A3078", "7A3F86", "341650");

    private static readonly Dictionary<string, BoardCloth> ByChapter = new()
    {
        ["casting-round-1"] = new("4F8FD6", "A9D0F5", "1E3F7C", "2B477E", "35638F", "172650"),
        ["casting-round-2"] = new("45A99B", "B2E8DB", "1B5650", "28545F", "357574", "14333D"),
        ["casting-round-final"] = new("D05A94", "F5B3D1", "6B1C49", "6C274F", "8A345E", "3B1235"),
        ["first-song"] = new("DE9656", "FFD8AC", "7A3B22", "68393F", "875048", "3A1C2A"),
        ["rooftop"] = new("7C83E6", "C3C7FF", "2B2B78", "34357C", "494E9C", "1B1A4D"),
        ["big-night"] = new("66B876", "C2EFC5", "235739", "2E5945", "3E7855", "163427"),
    };

    /// <summary>The colours of the player's chapter.</summary>
    public static BoardCloth Current => ByChapter.GetValueOrDefault(PlayerData.current?.dressupData.GetChapterData()?.id ?? "", Evening);

    /// <summary>The cloth at a share of the board's height.</summary>
    public Color32 At(float depth)
    {
        const float Fold = 0.44f;
        var (top, middle, bottom) = (Color.Hex(Top), Color.Hex(Middle), Color.Hex(Bottom));
        return depth < Fold ? Color.Lerp(top, middle, depth / Fold) : Color.Lerp(middle, bottom, (depth - Fold) / (1 - Fold));
    }
}
