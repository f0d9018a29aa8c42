/*
 * Calls its handlers on a click, or on Enter while it is selected. Both ways go through Press,
 * which does nothing while the button isn't usable; only the keyboard way plays the pressed look
 * itself.
 */
using System.Collections;

namespace Velvet.Developer;

/// <summary>A button that the keyboard can press as well; it shows that for a moment.</summary>
public sealed class TestButton : Control, IClickHandler
{
    public Handlers onClick { get; } = [];

    public void OnClick(PointerEvent e) => Press();

    public void Press()
    {
        if (IsUsable) onClick.Call();
    }

    protected override void OnFrame()
    {
        if (!IsSelected || !Pointer.Pressed(Key.Enter)) return;
        Press();
        // Asked again because a handler may just have made the button unusable.
        if (IsUsable) StartRoutine(ShowPressed());
    }

    private IEnumerator ShowPressed()
    {
        // Waits for the slowest look; Max would throw on an empty list. Real seconds keep the wait
        // independent of the game's clock.
        var shown = Looks.Count == 0 ? 0 : Looks.Max(static look => look.FadeTime);
        foreach (var look in Looks) look.Change(ControlState.Pressed, atOnce: false);
        yield return Wait.RealSeconds(shown);
        foreach (var look in Looks) look.Change(State, atOnce: false);
    }
}
