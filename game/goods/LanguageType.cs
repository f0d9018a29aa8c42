namespace Velvet.GoodsCore;

/// <summary>The languages of the dress-up side, as its record stores them.</summary>
public enum LanguageType
{
    /// <summary>None has been chosen yet.</summary>
    UNKNOWN = 0,
    ENGLISH = 53,
    VIETNAMESE = 123,
    FRENCH = 229,
    JAPANESE = 354,
    KOREAN = 487,
    CHINESE = 567,
    DUTCH = 629,
    GERMAN = 765,
    ITALIAN = 834,
    PORTUGUESE = 976,
    RUSSIAN = 1015,
    SPANISH = 1143,
    INDONESIA = 1145,
    ARABIC = 1146,
}
