/*
 * Flips the state of unchained alternaters in the model at once and refreshes their views only
 * when the time for the animation has run out.
 */
namespace Velvet.GridCore;

/// <summary>Alternaters open or close. Chained ones stay as they are.</summary>
public sealed class SwitchAlternaterStateCmd(IEnumerable<CellModel> cells) : BaseCommand
{
    /// <summary>
    /// Picked at construction: a chain gained or lost before Start changes nothing.
    /// </summary>
    private readonly ElementModel[] alternaters = [.. cells.Where(static cell => !cell.HasChain).Select(static cell => cell.element!)];
    private float timeCount = 1;

    public override void Start()
    {
        foreach (var alternater in alternaters)
        {
            // Toggles between two values: 0 becomes 1 and opens, 1 becomes 0, closes and turns
            // invincible.
            alternater.subType = 1 - alternater.subType;
            alternater.isInvincible = alternater.subType == 0;
            if (GridView?.GetElement(alternater) is { } view) view.ShowAnim(alternater.isInvincible ? "safe_close" : "safe_open", false);
        }
    }

    public override void Update(float deltaTime)
    {
        timeCount -= deltaTime;
        if (timeCount >= 0) return;
        foreach (var alternater in alternaters) GridView?.GetElement(alternater)?.UpdateView();
        Done();
    }
}
