using System.Globalization;
using System.Runtime.CompilerServices;
using Popup;

namespace Velvet.Ui;

/// <summary>Reads from what a button shows what it means to somebody who taps on.</summary>
internal static class ButtonSigns
{
    [Names<Sprite>]
    private static readonly Dictionary<string, Sign> Pictures = new()
    {
        ["kit/advert"] = Sign.Price,
        ["icons/film"] = Sign.Price,
        ["icons/coin"] = Sign.Money,
        ["icons/gem"] = Sign.Money,
        ["icons/star"] = Sign.Money,
        ["kit/close"] = Sign.Cross,
        ["kit/close-pressed"] = Sign.Cross,
    };

    [NamesText]
    private static readonly Dictionary<string, Sign> Words = new()
    {
        ["shop.watch"] = Sign.Price,
        ["button.collect"] = Sign.Way,
        ["button.continue"] = Sign.Way,
        ["board.skip"] = Sign.Way,
    };

    [Flags]
    private enum Sign
    {
        None = 0,
        Money = 1,
        Number = 2,
        Price = Money | Number,
        Way = 4,
        Cross = 8,
    }

    [ModuleInitializer]
    internal static void Register() => Control.MeaningOf = MeaningOf;

    /// <summary>What has a price never leads on, whatever it says.</summary>
    private static ButtonMeaning MeaningOf(SceneObject button)
    {
        // What has no look of its own means what gives way to the finger.
        var signs = SignsOn(button.Get<TouchFeel>()?.Target?.Owner ?? button);
        if (signs.HasFlag(Sign.Price)) return ButtonMeaning.Costs;
        if (signs.HasFlag(Sign.Way) || button.Get<LeadsOn>() is not null || button.Get<Control>() is { About: PassingPopup }) return ButtonMeaning.LeadsOn;
        return signs.HasFlag(Sign.Cross) ? ButtonMeaning.Closes : ButtonMeaning.Other;
    }

    /// <summary>All that is seen on it, but for other buttons.</summary>
    private static Sign SignsOn(SceneObject item)
    {
        var signs = Sign.None;
        if (item.Get<Image>()?.Sprite is { } picture) signs |= Pictures.GetValueOrDefault(picture.Path);
        if (item.Get<Label>() is { } label) signs |= SignOf(label);
        foreach (var part in item.Transform.Children)
            if (part.Owner.Active && part.Get<Control>() is null) signs |= SignsOn(part.Owner);
        return signs;
    }

    private static Sign SignOf(Label label)
    {
        if (label.Get<KeyedText>() is { } text && Words.TryGetValue(text.Key, out var sign)) return sign;
        var (hasDigits, hasOthers) = (false, false);
        foreach (var letter in label.Text)
        {
            if (char.GetUnicodeCategory(letter) is UnicodeCategory.CurrencySymbol) return Sign.Price;
            hasDigits |= char.IsDigit(letter);
            hasOthers |= char.IsLetter(letter) || letter is '+';
        }
        // What counts is what the player has.
        return hasDigits && !hasOthers && label.Get<CountingNumber>() is null ? Sign.Number : Sign.None;
    }
}
