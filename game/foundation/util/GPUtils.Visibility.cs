/*
 * Show and Hide only choose the flag; the SetActive overloads apply it, a list going item by item
 * through the one for components.
 */
namespace Velvet.Foundation;

/// <summary>Showing and hiding objects, by themselves, by one of their components, or many at once.</summary>
public static partial class GPUtils
{
    public static void SetActive(SceneObject? go, bool active)
    {
        if (go != null) go.Active = active;
    }

    public static void SetActive(Component? part, bool active)
    {
        // The flag is set on the owner, so hiding one component hides its whole object.
        if (part != null) part.Owner.Active = active;
    }

    public static void SetActive(IEnumerable<Transform>? list, bool active)
    {
        // A null list counts as empty, and null items are skipped by the inner call.
        foreach (var item in list ?? []) SetActive(item, active);
    }

    public static void Show(SceneObject? go) => SetActive(go, true);
    public static void Show(Component? part) => SetActive(part, true);

    public static void Hide(SceneObject? go) => SetActive(go, false);
    public static void Hide(Component? part) => SetActive(part, false);
    public static void Hide(IEnumerable<Transform>? list) => SetActive(list, false);
}
