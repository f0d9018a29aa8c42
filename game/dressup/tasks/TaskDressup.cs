using System.Globalization;
using Velvet.Skeletons;
using static VelvetEngine.RectTransform;

namespace Dressup;

/// <summary>Something to buy on the list: the thing itself or she with it, what it is, and its price.</summary>
public sealed class TaskDressup : Part
{
    public const float Height = 268;

    /// <summary>Where what is no thing of its own is looked at, by how its skins are called, and how much of her is seen there.</summary>
    private static readonly (string Skins, Vector3 Middle, float Height)[] Views =
    [
        ("earring-", new(-4.6f, 22, 0), 190),
        ("makeup-", new(0, 23, 0), 250),
        ("hair-", new(0, 21, 0), 420),
        ("", new(0, 19, 0), 430),
    ];

    /// <param name="task">The thing.</param>
    /// <param name="look">What she wears with it.</param>
    /// <param name="OnTaskSelectAction">Called with the button and the thing.</param>
    public TaskDressup(TaskView task, IReadOnlyList<string> look, Action<Transform, TaskView> OnTaskSelectAction) : base(task.primary.id, At(0, 0, 874, Height))
    {
        buyButton = new("Buy", ButtonLook.Large(Tint.Orange), Pinned(Alignment.MiddleRight, -26, 4, 256, 126))
        {
            Inside =
        {
            new Caption(
                "Price",
                TextLook.WhiteNumber.On(Tint.Orange) with { Size = 68, Lip = 5 },
                new RectTransform().Fill(72, 0, 14, 0),
                task.primary.costToUnlock.value.ToString(CultureInfo.InvariantCulture)),
            new Icon("Coin", "icons/coin", Pinned(Alignment.MiddleLeft, -40, 4, 112, 112)),
        }
        };
        buyButton.Clicked.Add(() => OnTaskSelectAction(buyButton.Rect, task));
        var description = NewDescription();
        description.Label.Text = Description(task);
        Add(new Image { Sprite = Resources.Picture("kit/row") });
        Add(Picture(task, look));
        Add(description);
        Add(buyButton);
        Add(new Jump { From = 0.5f });
    }

    public PushButton buyButton { get; }

    /// <summary>Where the thing is described.</summary>
    public static Caption NewDescription() =>
        new(
            "Description",
            TextLook.Words with { Size = 42, Color = Palette.Plum },
            Pinned(Alignment.MiddleLeft, 262, 0, 288, 210),
            align: Alignment.MiddleLeft)
        {
            Label = { FollowsReading = true },
        };

    private static Panel Picture(TaskView task, IReadOnlyList<string> look)
    {
        var frame = new Panel("Frame", "kit/frame-sky", Pinned(Alignment.MiddleLeft, 22, 0, 220, 220));
        string[] clothes = task.variant?.GetSkins(Math.Max(task.primary.variantIndex, 0))
            ?? [.. task.fx?.items.Select(static item => item.postSkin).Where(static name => name.Length > 0) ?? []];
        if (ClothesPicture.CanShow(clothes))
        {
            frame.Add(new SceneObject("Thing", new RectTransform().Fill(20, 20, 20, 20))
            {
                new SceneObject("Clothes", new RectTransform())
                {
                    new MySkeletonGraphic { skeletonDataAsset = Resources.Load<SkeletonDataAsset>("Characters/Heroine"), TakesTouches = false },
                    new ClothesPicture { Clothes = clothes },
                },
            });
            return frame;
        }
        var portrait = new Portrait("Picture", new RectTransform().Fill());
        frame.Add(new Mask());
        frame.Add(portrait);
        var (_, middle, height) =
            Array.Find(Views, view => clothes.Any(name => name.StartsWith(view.Skins, StringComparison.Ordinal)) || view.Skins.Length == 0);
        portrait.Show(look, RoomView.PointOf(middle), height);
        return frame;
    }

    /// <summary>What is no key is the description itself.</summary>
    private static string Description(TaskView task) => CustomLocalization.Get(task.taskDesc) is { Length: > 0 } text ? text : task.taskDesc;
}
