namespace Velvet.Levels;

/// <summary>Lets its children hop in turn, or sit still.</summary>
public sealed class Dancers : Component
{
    private const float Height = 46;
    private const float Beat = 0.28f;
    private const float FadeTime = 0.15f;

    private readonly List<Tween> hops = [];

    /// <summary>Seen while they dance.</summary>
    public required SceneObject Notes { get; init; }

    /// <summary>They look over the edge of a popup, and make room for whatever opens above it.</summary>
    public bool AreSeen
    {
        set
        {
            Tween.Fade(Owner.GetOrAdd<FadeGroup>(), value ? 1 : 0, FadeTime);
            Notes.Active = value && hops.Count > 0;
        }
    }

    public bool AreDancing
    {
        set
        {
            foreach (var hop in hops) hop.Undo();
            hops.Clear();
            Notes.Active = value;
            if (!value) return;
            for (var i = 0; i < Transform.ChildCount; i++)
            {
                var dancer = (RectTransform)Transform.GetChild(i);
                hops.Add(Tween.MoveAnchoredY(dancer, dancer.AnchoredPosition.Y + Height, Beat).Ease(Ease.OutQuad).Delay(i % 2 * Beat).Loop(backAndForth: true));
            }
        }
    }
}
