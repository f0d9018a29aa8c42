using System.Collections;

namespace Velvet.Ui;

/// <summary>
/// A piece of the interface kit. Parts are written like the screen that they make, and stand wherever an object can:
/// <c>new Panel("Goals", "kit/row", At(0, 120, 760, 220)) { new CollectBlockPlayView("Berry", "pieces/strawberry", At(-240, 0, 150, 180)) { Count = 24 } }</c>.
/// What game code needs of a part (its button, its label) is named in the fields of the screen's component.
/// </summary>
[Copied]
public abstract class Part(string name, RectTransform place) : IEnumerable
{
    public SceneObject Item { get; } = new(name, place);
    public RectTransform Rect { get; } = place;

    /// <summary>For initialisers that set properties and list contents too: <c>{ Text = "Play", Inside = { icon } }</c>.</summary>
    public Part Inside => this;

    /// <summary>Contents stand in here.</summary>
    protected virtual SceneObject Body => Item;

    public void Add(SceneObject content) => Body.Add(content);

    /// <summary>Components belong to the part's own object.</summary>
    public void Add(Component component) => Item.Add(component);

    public static implicit operator SceneObject(Part part) => part.Item;

    IEnumerator IEnumerable.GetEnumerator() => Body.Transform.Children.GetEnumerator();
}
