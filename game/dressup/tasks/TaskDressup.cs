using Velvet.People;
using static VelvetEngine.RectTransform;

namespace Dressup;

/// <summary>Something to buy on the list: the thing itself or she with it, what it is, and its price.</summary>
public sealed class TaskDressup : Part
{
    public const float Height = 268;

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
                    new RectTransform().Fill(76, 0, 26, 0),
                    StringUtil.FormatNum(task.primary.costToUnlock.value)),
                new Icon("Coin", "icons/coin", Pinned(Alignment.MiddleLeft, -40, 4, 112, 112)),
            },
        };
        buyButton.Clicked.Add(() => OnTaskSelectAction(buyButton.Rect, task));
        var description = NewDescription();
        description.Label.Text = Description(task);
        Add(new Image { Sprite = Resources.Picture("kit/row") });
        var picture = new PiecePicture("Frame", Pinned(Alignment.MiddleLeft, 22, 0, 220, 220));
        picture.Show(task, look);
        Add(picture);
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
            Pinned(Alignment.MiddleLeft, 254, 0, 284, 210),
            align: Alignment.MiddleLeft);

    /// <summary>What is no key is the description itself.</summary>
    private static string Description(TaskView task) => CustomLocalization.Get(task.taskDesc) is { Length: > 0 } text ? text : task.taskDesc;
}
