using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;

namespace Velvet.Ui;

/// <summary>Reads from what a button shows what it means to somebody who taps on.</summary>
internal static partial class ButtonSigns
{
    [Names<Sprite>]
    private static readonly Dictionary<string, ButtonMeaning> Pictures = new()
    {
        ["kit/close"] = ButtonMeaning.Closes,
        ["kit/close-pressed"] = ButtonMeaning.Closes,
        ["kit/advert"] = ButtonMeaning.Costs,
        ["icons/film"] = ButtonMeaning.Costs,
    };

    /// <summary>With a number beside it, that is a price.</summary>
    [Names<Sprite>]
    private static readonly string[] Money = ["icons/coin", "icons/gem", "icons/star"];

    [NamesText]
    private static readonly Dictionary<string, ButtonMeaning> Words = new()
    {
        ["advert.mark"] = ButtonMeaning.Costs,
        ["button.collect"] = ButtonMeaning.LeadsOn,
        ["button.continue"] = ButtonMeaning.LeadsOn,
        ["gift.continue"] = ButtonMeaning.LeadsOn,
        ["board.skip"] = ButtonMeaning.LeadsOn,
        ["shop.watch"] = ButtonMeaning.Costs,
        ["standin.purchase.yes"] = ButtonMeaning.Costs,
    };

    [ModuleInitializer]
    internal static void Register() => Control.MeaningOf = MeaningOf;

    private static ButtonMeaning MeaningOf(SceneObject button)
    {
        var meaning = button.Get<Control>()?.Meaning ?? ButtonMeaning.Other;
        var (hasMoney, hasNumber) = (false, false);
        // What has no look of its own means what gives way to the finger.
        Read(button.Get<TouchFeel>()?.Target?.Owner ?? button);
        return hasMoney && hasNumber ? ButtonMeaning.Costs : meaning;

        // All that is seen on it, but for other buttons.
        void Read(SceneObject item)
        {
            if (item.Get<Image>()?.Sprite is { } picture)
            {
                Note(Pictures.GetValueOrDefault(picture.Path));
                hasMoney |= Money.Contains(picture.Path);
            }
            if (item.Get<Label>() is { } label)
            {
                if (label.Get<KeyedText>() is { } text) Note(Words.GetValueOrDefault(text.Key));
                if (Currency().IsMatch(label.Text)) Note(ButtonMeaning.Costs);
                // What counts is what the player has.
                hasNumber |= label.Get<CountingNumber>() is null && PlainNumber().IsMatch(label.Text);
            }
            foreach (var part in item.Transform.Children)
                if (part.Owner.Active && part.Get<Control>() is null) Read(part.Owner);
        }

        void Note(ButtonMeaning read)
        {
            if (read > meaning) meaning = read;
        }
    }

    [GeneratedRegex(@"\p{Sc}")]
    private static partial Regex Currency();

    /// <summary>"+50" is won, and "50 min" is no price.</summary>
    [GeneratedRegex(@"^[^\p{L}+]*\d[^\p{L}+]*$")]
    private static partial Regex PlainNumber();
}
