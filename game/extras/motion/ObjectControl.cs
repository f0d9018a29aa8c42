/*
 * Hides its list at creation and, whenever it is enabled, runs a routine that shows the objects in
 * list order, 0.1 seconds apart: the third comes 0.2 seconds after the first.
 */
using System.Collections;

namespace Velvet.Extras;

/// <summary>Switches its objects on one after another, and all off together with itself.</summary>
public sealed class ObjectControl : Component
{
    private const float DelayTime = 0.1f;

    public List<SceneObject> m_ListObj { get; } = [];

    protected override void OnCreate() => HideAll();

    protected override void OnEnabled() => StartRoutine(ShowAll());

    protected override void OnDisabled()
    {
        // Stopped first, or the routine could switch on more objects after they were hidden.
        StopAllRoutines();
        HideAll();
    }

    private IEnumerator ShowAll()
    {
        foreach (var item in m_ListObj)
        {
            // A gap in the list costs no delay.
            if (item == null) continue;
            item.Active = true;
            yield return Wait.Seconds(DelayTime);
        }
    }

    private void HideAll()
    {
        for (var i = m_ListObj.Count - 1; i >= 0; i--)
        {
            if (m_ListObj[i] != null) m_ListObj[i].Active = false;
        }
    }
}
