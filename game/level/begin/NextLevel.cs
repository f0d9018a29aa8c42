using System.Runtime.CompilerServices;
using Popup;
using Velvet.Shop;

namespace Velvet.Levels;

/// <summary>What comes next for the player. Whoever offers to play asks here, so that a room to fix comes first from everywhere.</summary>
public static class NextLevel
{
    /// <summary>The board that plays it.</summary>
    public static PlayableBoard Board => PlayableBoard.Of(LevelOrder.At(PlayerData.GetLevel()).Board);

    /// <summary>The pig's popup leads to the next level, too.</summary>
    [ModuleInitializer]
    internal static void Register() => PopupPiggyBank.Play = static () => Offer();

    /// <summary>Goes to the room, or opens the start screen of the level's board.</summary>
    public static void Offer(CurrentPopupBehaviour covered = CurrentPopupBehaviour.Close, bool isAfterWin = false)
    {
        LevelsOfEvents.Between?.Invoke();
        if (PlayerData.MiniGame())
        {
            RoomToFix.Play();
            return;
        }
        var screen = PopupSystem.GetOpenBuilder().SetType(Board.StartScreen).SetCurrentPopupBehaviour(covered);
        if (isAfterWin) screen.SetPreparation(static start => ((ILevelStart)start).FollowWin());
        screen.Open();
        // A player who still taps has asked for the next level at most, and for nothing to take along.
        if (isAfterWin) HastyTouches.Surprise();
    }

    /// <summary>Opens the start screen of a level of an event, or of an extra one.</summary>
    public static void OfferBeside(int level, TextKey? title = null)
    {
        PlayableBoard.Of(LevelOrder.At(level).Board).OfferBeside?.Invoke(level, title);
        // An advert or a booster may come where the button lies that has led there. A player who taps on must press neither.
        HastyTouches.Surprise();
    }
}

/// <summary>The start screen of a board.</summary>
public interface ILevelStart
{
    /// <summary>It is about to open after a won level, and leads to the next one.</summary>
    void FollowWin();
}
