/*
 * Switches on one object of a list and, two seconds later, switches the whole list off again.
 */
namespace Velvet.BoardCore;

/// <summary>Shows one word of several, for two seconds.</summary>
public sealed class Text_Ani : Component
{
    private const float Stay = 2;

    public List<SceneObject> text_spr { get; init; } = [];

    public void SetTextAni(int index)
    {
        // Drops the pending hide too, which would otherwise cut the new word short.
        Restore();
        if (index < 0 || index >= text_spr.Count) return;
        text_spr[index].Active = true;
        CallLater(Restore, Stay);
    }

    public void Restore()
    {
        CancelCalls();
        foreach (var word in text_spr) word.Active = false;
    }
}
