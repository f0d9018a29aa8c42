using System.Collections;
using Popup;

namespace Velvet.ChipCore;

/// <summary>Stirs the board for some gems. It needs no cell, and nobody has any in stock.</summary>
public sealed class BoosterShuffle(BoosterCard card) : Component
{
    public const int Price = 10;

    /// <summary>The chips are on their way.</summary>
    public bool usingBooster { get; private set; }

    public void UseBooster()
    {
        if (usingBooster) return;
        if (!ControlAssistant.MayAct()) card.Refuse();
        else if (PlayerData.current is { gemCount: < Price }) PopupSystem.GetOpenBuilder().SetType(PopupType.PopupGetMoreGems).Open();
        else StartRoutine(Shuffle());
    }

    protected override void OnCreate()
    {
        card.Price = Price;
        card.Clicked.Add(UseBooster);
    }

    private IEnumerator Shuffle()
    {
        usingBooster = card.IsChosen = true;
        Match3GameUI.Instance.Boosters.CancelOthers(this);
        ControlAssistant.main.ReleasePressedChip();
        yield return StartRoutine(GameMain.main.ShuffleBooster(Pay));
        usingBooster = card.IsChosen = false;
    }

    private static void Pay()
    {
        SoundSFX.PlayCap(SFXIndex.BuyBooster);
        SoundSFX.PlayCap(SFXIndex.Shuffle);
        PlayerData.current?.AddGem(-Price, "ingame-booster");
        LevelDeal.Move();
    }
}
