namespace Velvet.Popups;

/// <summary>How each reward looks, and how its amount reads.</summary>
public static class RewardSpriteTable
{
    /// <summary>
    /// By <see cref="RewardType"/>. One booster is a bomb on one board and a bag on another: both are shown, unless the board that is played has its own picture.
    /// </summary>
    [Names<Sprite>]
    private static readonly string[] Pictures =
    [
        "icons/coin", "icons/gem", "icons/heart", "icons/heart",
        "icons/hammer", "popups/cross-bomb-and-pack", "icons/lightning", "icons/magnet",
        "board/bomb-blue", "popups/moves-3", "board/line-x-red",
        "board/bomb-blue", "popups/moves-3", "board/line-x-red",
    ];

    public static Sprite Get(RewardType type) => IRunningLevel.Current?.PictureOf(type) ?? Resources.Picture(Pictures[(int)type]);

    /// <summary>Its picture, with a sign on it when its amount is a time.</summary>
    public static SceneObject NewPicture(string name, RewardType type, RectTransform place)
    {
        var picture = new SceneObject(name, place) { new Image { Sprite = Get(type), KeepsAspect = true, TakesTouches = false } };
        if (type.IsEndless()) picture.Add(new Icon("Endless", "kit/glyph-endless", RectTransform.At(0, 4, place.Size.X / 2, place.Size.Y / 2)));
        return picture;
    }

    public static bool IsCurrency(this RewardType type) => type <= RewardType.CurrencyStaminaInf;

    /// <summary>Its amount is seconds in which it costs nothing.</summary>
    public static bool IsEndless(this RewardType type) => type is RewardType.CurrencyStaminaInf or >= RewardType.StartBoosterBombInfi;

    public static string TextOf(RewardType type, int count)
    {
        if (!type.IsEndless()) return $"x{count}";
        var time = TimeOf(count);
        return Texts.Of(time.Name, time.Arguments);
    }

    /// <summary>The amount on a card: a time, a sum or a number of things.</summary>
    public static Sticker NewCount(RewardType type, int count, float size, RectTransform place)
    {
        var sticker = new Sticker("Count", Color.White, size, place, type.IsCurrency() ? StringUtil.FormatNum(count) : $"x{count}");
        if (type.IsEndless()) sticker.Key = TimeOf(count);
        return sticker;
    }

    /// <summary>How long something costs nothing.</summary>
    public static TextKey TimeOf(int seconds) => seconds switch
    {
        < 3600 => ("timeDisplay.minutes", seconds / 60),
        < 7200 => ("timeDisplay.hour", seconds / 3600),
        _ => ("timeDisplay.hours", seconds / 3600),
    };
}
