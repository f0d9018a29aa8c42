using System.Collections;

namespace Velvet.ChipCore;

/// <summary>A booster of the tray: touched, it tells what it does and waits for a touch of the board; touched again, it is put back.</summary>
public abstract class Booster(BoosterCard card) : Component
{
    private const float RestTime = 0.1f;

    private Slot? forceTarget;

    /// <summary>Chosen, and waiting for its cell.</summary>
    public bool onSelect { get; private set; }

    /// <summary>Its place on the tray, and in the guide.</summary>
    protected abstract int Place { get; }

    public SceneObject Button => card.Item;

    protected BoosterCard Card => card;

    public virtual void UpdateTextBoosterCount() { }

    /// <summary>Its next use is on this cell, without a touch of the board.</summary>
    public void SetForceTarget(int x, int y) => forceTarget = BoardManager.main.GetSlot(x, y);

    public void UseBooster()
    {
        if (onSelect) CancelBooster();
        else if (HastyTouches.IsSurprise) card.Refuse();
        else if (CheckEnableBooster()) StartRoutine(Aim());
    }

    public void CancelBooster()
    {
        if (!onSelect) return;
        StopAllRoutines();
        Finish();
    }

    protected override void OnCreate()
    {
        card.Clicked.Add(UseBooster);
        UIManager.eventCancelBooster.Add(CancelBooster);
    }

    protected override void OnDestroyed() => UIManager.eventCancelBooster.Remove(CancelBooster);

    /// <summary>Whether it can be chosen now; says why not, or sells what is missing.</summary>
    protected abstract bool CheckEnableBooster();

    protected virtual void OnChosen() { }

    /// <summary>Whether it can be used on a cell at all.</summary>
    protected virtual bool CanHit(Slot cell) => true;

    /// <summary>The board was touched: what it costs and what it does.</summary>
    protected abstract IEnumerator Spend(Slot cell);

    private IEnumerator Aim()
    {
        Match3GameUI.Instance.boosterPanelView.CancelOthers(this);
        onSelect = card.IsChosen = true;
        OnChosen();
        Match3GameUI.Instance.OnBoosterSelected();
        Match3GameUI.Instance.BoosterGuideShow(Place);
        yield return Utils.WaitFor(ControlAssistant.MayAct, RestTime);
        var (cell, pressed) = (forceTarget, default(Slot));
        forceTarget = null;
        while (cell is null)
        {
            yield return null;
            if (!ControlAssistant.MayAct())
            {
                Finish();
                yield break;
            }
            if (Pointer.WentDown) pressed = ControlAssistant.main.GetSlotFromTouch();
            // A player who slips to another cell may try again.
            if (!Pointer.WentUp || pressed is null || pressed != ControlAssistant.main.GetSlotFromTouch()) continue;
            if (CanHit(pressed)) cell = pressed;
            else Match3GameUI.Instance.boosterGuideView.Refuse();
        }
        Finish();
        yield return Spend(cell);
    }

    private void Finish()
    {
        ControlAssistant.main.ReleasePressedChip();
        onSelect = card.IsChosen = false;
        Match3GameUI.Instance.OnBoosterDeselected();
        Match3GameUI.Instance.BoosterGuideHide();
    }
}
