/*
 * Puts a coin counter in place of the goals while the festival runs, and brings the skip button in
 * and out. OnFestivalStart shows the coin, UpdateBonusCoin sets its number, and OnFestivalEnd
 * sends button and display away.
 */
namespace Velvet.ChipCore;

/// <summary>During the show after a win the coins count where the goals were.</summary>
public sealed partial class Match3GameUI
{
    private readonly BonusScaleAnimation bonusCoinAnim = new();

    public required Bonus BonusCoin { get; init; }
    public required PushButton Skip { get; init; }

    public void OnFestivalStart()
    {
        foreach (var counter in dicCollectObjs.Values) Tween.Scale(counter.Rect, 0, SlideTime).Ease(Ease.InBack);
        ShowBonusCoin(true);
        // The coin starts from nothing so that it can grow; it begins after 0.3 s, just before the
        // goals are gone at 0.35 s.
        BonusCoin.Rect.LocalScale = Vector3.Zero;
        Tween.Scale(BonusCoin.Rect, 1, SlideTime).Ease(Ease.OutBack).Delay(0.3f);
        Skip.Item.Active = true;
    }

    public void OnFestivalEnd()
    {
        Skip.Item.Get<Ui.Jump>()!.Leave(() => Skip.Item.Active = false);
        Hide(true);
    }

    public void UpdateBonusCoin(int count, bool playBonusEffect)
    {
        BonusCoin.Number.ShowAtOnce(count);
        if (playBonusEffect) bonusCoinAnim.Trigger();
    }

    public Vector3 GetBonusCoinGameCameraPosition() => BonusCoin.Picture.Rect.Position.WithZ(0);

    private void ShowBonusCoin(bool isOn) => BonusCoin.Item.Active = isOn;
}
