namespace Velvet.ChipCore;

/// <summary>How levels write chips: N, the colour from 1 on and a letter for what it can do, as in "N3H".</summary>
public sealed partial class MapData
{
    private static readonly ChipKind[] ChipKinds =
    [
        new(ChipType.SimpleChip, Powerup.None, "", HasColour: true),
        new(ChipType.SimpleBomb, Powerup.SimpleBomb, "B", HasColour: true),
        new(ChipType.HBomb, Powerup.ColorHBomb, "H", HasColour: true),
        new(ChipType.VBomb, Powerup.ColorVBomb, "V", HasColour: true),
        new(ChipType.RainbowBomb, Powerup.RainbowBomb, "W", HasColour: false),
        new(ChipType.BringDown, Powerup.BringDownObject, "D", HasColour: false),
        new(ChipType.CandyChip, Powerup.CandyChip, "L", HasColour: false),
        new(ChipType.ChamelonChip, Powerup.Chameleon, "R", HasColour: false),
        new(ChipType.CreamCracker, Powerup.CreamCracker, "O", HasColour: false),
    ];

    public static Powerup ChipTypeToPowerup(ChipType type) => KindOf(type)?.Power ?? Powerup.None;

    public static ChipType GetChipTypeFromPower(Powerup power) => ChipKinds.FirstOrDefault(kind => kind.Power == power)?.Type ?? ChipType.None;

    /// <summary>The kind that a text names; none for a text that names none.</summary>
    public static ChipType GetChipTypeFromString(string token)
    {
        if (token == "E") return ChipType.Empty;
        if (token is not ['N', var colour, ..] || KindOfLetter(token.AsSpan(2)) is not { } kind) return ChipType.None;
        return kind.HasColour ? colour is >= '1' and <= '6' ? kind.Type : ChipType.None : colour == '0' ? kind.Type : ChipType.None;
    }

    /// <summary>From 1 on; 0 for none.</summary>
    public static int GetChipColorFromString(string token) => token is ['N', _, ..] ? CompactText.Digit(token, 1) : 0;

    public static string GetChipJsonFormat(ChipType type, int color) => type switch
    {
        ChipType.Empty => "E",
        ChipType.None => "0",
        _ => KindOf(type) is { } kind ? $"N{(kind.HasColour ? color : 0)}{kind.Letter}" : $"N{color}",
    };

    /// <summary>What the letter behind a colour adds; none for an unknown one.</summary>
    internal static Powerup PowerupOfLetter(ReadOnlySpan<char> letter) => KindOfLetter(letter)?.Power ?? Powerup.None;

    /// <summary>None for a kind that levels cannot name.</summary>
    internal static ChipKind? KindOf(ChipType type) => ChipKinds.FirstOrDefault(kind => kind.Type == type);

    private static ChipKind? KindOfLetter(ReadOnlySpan<char> letter)
    {
        foreach (var kind in ChipKinds)
            if (letter.SequenceEqual(kind.Letter)) return kind;
        return null;
    }

    internal sealed record ChipKind(ChipType Type, Powerup Power, string Letter, bool HasColour);
}
