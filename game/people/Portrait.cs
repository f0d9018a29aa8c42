using Velvet.Skeletons;

namespace Velvet.People;

/// <summary>A window onto the heroine in some clothes, as near as what they are seen on: her hair, her shoes, or all of her.</summary>
public sealed class Portrait : Part
{
    /// <summary>Her place in the room at home, from the room's middle.</summary>
    public static readonly Vector2 Standing = new(-15, -53), Full = new(660, 990);

    public Portrait(string name, RectTransform place) : base(name, place) => Add(new ClipArea());

    /// <summary>Where clothes are looked at, by where they sparkle: the middle of what is seen, and its height.</summary>
    public static (Vector2 Middle, float Height) ViewOf(TaskEffect effect)
    {
        var height = effect.type switch { PostFxType.Head => 400, PostFxType.Part => 430, PostFxType.Small => 300, _ => Full.Y };
        return (effect.type is PostFxType.Large || effect.position.Length == 0 ? Standing : RoomSpace.PointOf(effect.position[0]), height);
    }

    /// <param name="look">What she wears, from below upwards.</param>
    /// <param name="effect">Where new clothes sparkle, and so where they are.</param>
    public void Show(IReadOnlyList<string> look, TaskEffect effect)
    {
        var (middle, height) = ViewOf(effect);
        Show(look, middle, height);
    }

    /// <param name="look">What she wears, from below upwards.</param>
    /// <param name="middle">The middle of what is seen, from the room's middle.</param>
    /// <param name="height">How much is seen.</param>
    public void Show(IReadOnlyList<string> look, Vector2 middle, float height)
    {
        TransformUtil.RemoveAllChildren(Item.Transform);
        var scale = Rect.Height / height;
        var figure = new DressedFigure();
        figure.Clothes.AddRange(look);
        Item.Add(new SceneObject("Place", RectTransform.At((Standing - middle).X * scale, (Standing - middle).Y * scale, Full.X * scale, Full.Y * scale))
        {
            new SceneObject("Figure", new RectTransform { Anchor = new(0.5f, 0) })
            {
                new MySkeletonGraphic
                {
                    skeletonDataAsset = Resources.Load<SkeletonDataAsset>("Characters/Heroine"),
                    startingAnimation = "idle",
                    startingLoop = true,
                    TakesTouches = false,
                },
                figure,
            },
        });
    }
}
