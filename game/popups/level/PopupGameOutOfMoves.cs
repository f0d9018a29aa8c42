using Popup;
using Velvet.App;
using Velvet.Ui;

namespace Velvet.Popups;

/// <summary>Offers more moves when they have run out. Its answer is how many were taken.</summary>
public sealed partial class PopupGameOutOfMoves : CardPopup
{
    private const int Price = 50;
    private const int BoughtMoves = 5;

    public required GoalRow Goals { get; init; }

    public override void Show()
    {
        base.Show();
        if (LevelEngines.Current is { } engine) Goals.Show(engine.Goals, isUnderWay: true);
    }

    public void ContinueWithGem()
    {
        if (PlayerData.current is not { } player) return;
        if (player.gemCount < Price)
        {
            if (PopupSystem.GetOpenBuilder().SetType(PopupType.PopupShop).SetCurrentPopupBehaviour(CurrentPopupBehaviour.HideTemporary).Open() is null)
                PopupUtility.OpenPopupLiteMessage(Texts.Of("level.needGems", Price));
            return;
        }
        player.AddGem(-Price, "more-moves");
        AcceptEvent?.Invoke(BoughtMoves);
        CloseInternal();
    }

    /// <summary>No more moves: the level is lost.</summary>
    public void GiveUp() => PopupSystem.GetOpenBuilder().SetType(PopupType.PopupGameLose).Open();

    public override void GoBack() => GiveUp();
}
