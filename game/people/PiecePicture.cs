using Velvet.Skeletons;

namespace Velvet.People;

/// <summary>A framed picture of something to wear: the thing by itself, or the heroine with it when it cannot be shown alone.</summary>
public sealed class PiecePicture : Part
{
    /// <summary>For what is shown on the heroine, by the beginning of its skins' names: the middle of the picture, and how much of her is seen.</summary>
    private static readonly (string Skins, Vector3 Middle, float Height)[] Views =
    [
        ("earring-", new(-4.6f, 22, 0), 190),
        ("makeup-", new(0, 23, 0), 250),
        ("hair-", new(0, 21, 0), 420),
        ("", new(0, 19, 0), 430),
    ];

    public PiecePicture(string name, RectTransform place) : base(name, place)
    {
        Add(new Image { Sprite = Resources.Picture("kit/frame-sky"), TakesTouches = false });
        Add(new Mask());
    }

    /// <param name="task">What is shown, in the variant that was chosen.</param>
    /// <param name="look">All that she wears with it.</param>
    public void Show(TaskView task, IReadOnlyList<string> look)
    {
        TransformUtil.RemoveAllChildren(Item.Transform);
        string[] clothes = task.variant?.GetSkins(Math.Max(task.primary.variantIndex, 0))
            ?? [.. task.fx?.items.Select(static item => item.postSkin).Where(static name => name.Length > 0) ?? []];
        if (ClothesPicture.CanShow(clothes)) ShowAlone(clothes);
        else ShowOnHer(clothes, look);
    }

    private void ShowAlone(string[] clothes) => Add(new SceneObject("Thing", new RectTransform().Fill(20, 20, 20, 20))
    {
        new SceneObject("Clothes", new RectTransform())
        {
            new MySkeletonGraphic { skeletonDataAsset = Resources.Load<SkeletonDataAsset>("Characters/Heroine"), TakesTouches = false },
            new ClothesPicture { Clothes = clothes },
        },
    });

    private void ShowOnHer(string[] clothes, IReadOnlyList<string> look)
    {
        var portrait = new Portrait("Picture", new RectTransform().Fill());
        Add(portrait);
        var (_, middle, height) =
            Array.Find(Views, view => clothes.Any(name => name.StartsWith(view.Skins, StringComparison.Ordinal)) || view.Skins.Length == 0);
        portrait.Show(look, RoomSpace.PointOf(middle), height);
    }
}
