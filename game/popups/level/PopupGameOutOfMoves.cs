using Popup;
using Velvet.App;
using Velvet.Ui;
using VelvetEngine;

namespace Velvet.Popups;

/// <summary>Offers more moves when they have run out. Its answer is how many were taken.</summary>
public sealed partial class PopupGameOutOfMoves : CardPopup
{
    private const int Price = 50;
    private const int BoughtMoves = 5;

    /// <summary>Its end is an answer to whoever waits for one: no, unless moves were taken.</summary>
    private bool invokeDenyEvent = true;

    public required GoalRow Goals { get; init; }
    public required Hostess Hostess { get; init; }
    public required Caption Words { get; init; }
    public required RectTransform Thought { get; init; }

    public override void Show()
    {
        base.Show();
        Hostess.Greet();
        Words.Key = LevelWords.OfMissingMoves();
        PopupAnimationUtility.AnimateScale(Thought, Ease.OutBack, 0, 1, 0.5f, 0.7f);
        if (LevelEngines.Current is { } engine) Goals.Show(engine.Goals, isUnderWay: true);
    }

    public void ContinueWithGem()
    {
        if (PlayerData.current is not { } player) return;
        if (player.gemCount < Price)
        {
            Refill.Gems(Price);
            return;
        }
        invokeDenyEvent = false;
        player.AddGem(-Price, "more-moves");
        AcceptEvent?.Invoke(BoughtMoves);
        CloseInternal();
    }

    public override void Close(bool forceDestroying)
    {
        if (invokeDenyEvent && forceDestroying) DenyEvent?.Invoke(null);
        base.Close(forceDestroying);
    }

    /// <summary>No more moves: the level is lost.</summary>
    public void GiveUp() => PopupSystem.GetOpenBuilder().SetType(PopupType.PopupGameLose).Open();

    public override void GoBack() => GiveUp();
}
