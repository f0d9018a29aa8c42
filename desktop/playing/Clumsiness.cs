using System.Globalization;
using Velvet.Popups;

namespace Velvet.Desktop.Playing;

/// <summary>
/// What people do beside what they mean to: several touches and swipes in a hurry, also twice at the same place, beside things or while these still move, and the back key.
/// </summary>
internal sealed class Clumsiness(int seed)
{
    /// <summary>Steps from one fit of clumsiness to the next, on average.</summary>
    private const int Rarity = 140;
    private const int MostSlips = 5, LongestPause = 24;
    private const double BackKey = 0.2, AtButton = 0.75, Swipe = 0.25, Twice = 0.4;

    /// <summary>Steps between two touches of the same place.</summary>
    private const int Haste = 9;

    /// <summary>Pixels to each side, about three pieces of a board.</summary>
    private const int LongestSwipe = 350;

    private readonly Random chance = new(seed);
    private int left;
    private long next;

    /// <summary>What is about to be done once more.</summary>
    private string? again;

    /// <summary>Asked in each step. While it is true, the automatic player does nothing sensible.</summary>
    public bool IsAtIt()
    {
        if (left == 0 && chance.Next(Rarity) == 0) left = chance.Next(MostSlips) + 1;
        return left > 0;
    }

    /// <summary>What slips now, in the words of a recording; none between two slips, and where a slip could end the game or change its settings.</summary>
    public string? Slip()
    {
        if (Clock.Step < next) return null;
        next = Clock.Step + chance.Next(1, LongestPause);
        left--;
        if (again is { } same)
        {
            again = null;
            return same;
        }
        var buttons = World.All<Button>().Where(static button => button.Owner.ActiveInScene).ToList();
        if (buttons.Count == 0 || World.First<PopupSetting>() is not null || World.First<PopupQuitGame>() is not null) return null;
        if (chance.NextDouble() < BackKey) return "key Escape";
        var point = chance.NextDouble() < AtButton
            ? ScreenPlace.PointOf(buttons[chance.Next(buttons.Count)].Transform) + new Vector2(Screen.Width, Screen.Height) / 2
            : new Vector2(chance.Next(Screen.Width), chance.Next(Screen.Height));
        var place = string.Create(CultureInfo.InvariantCulture, $"{point.X:0} {point.Y:0}");
        if (chance.NextDouble() < Swipe) return $"drag {place} by {Way()} {Way()}";
        var touch = $"click {place}";
        if (chance.NextDouble() >= Twice) return touch;
        (again, next, left) = (touch, Clock.Step + Haste, left + 1);
        return touch;
    }

    private int Way() => chance.Next(-LongestSwipe, LongestSwipe);
}
