using System;
using System.Collections.Generic;
using System.Globalization;
using Velvet.Ui;
using VelvetEngine;
using static VelvetEngine.RectTransform;

namespace Dressup;

/// <summary>Something to buy on the list: what it is, how she will look in it, and its price.</summary>
public sealed class TaskDressup : Part
{
    /// <param name="task">The thing.</param>
    /// <param name="look">What she wears with it.</param>
    /// <param name="OnTaskSelectAction">Called with the button and the thing.</param>
    public TaskDressup(TaskView task, IReadOnlyList<string> look, Action<Transform, TaskView> OnTaskSelectAction) : base(task.primary.id, At(0, 0, 868, 268))
    {
        var taskImage = new Portrait("Picture", At(0, 2, 196, 190));
        buyButton = new("Buy", ButtonLook.Large(Tint.Orange), Pinned(Alignment.MiddleRight, -26, 0, 276, 128)) { Text = task.primary.costToUnlock.value.ToString(CultureInfo.InvariantCulture) };
        buyButton.Clicked.Add(() => OnTaskSelectAction(buyButton.Rect, task));
        Add(new Image { Sprite = Resources.Picture("kit/row") });
        Add(new Panel("Frame", "kit/tile-sky", Pinned(Alignment.MiddleLeft, 26, 0, 224, 224)) { taskImage });
        var description = NewDescription();
        description.Label.Text = Description(task);
        Add(description);
        Add(buyButton);
        Add(new Icon("Coin", "icons/coin", Pinned(Alignment.MiddleRight, -236, 0, 118, 118)));
        Add(new Jump { From = 0.5f });
        taskImage.Show(look, task.taskEffect);
    }

    public PushButton buyButton { get; }

    /// <summary>Where the thing is described.</summary>
    public static Caption NewDescription() => new("Description", TextLook.Words with { Size = 44 }, Pinned(Alignment.MiddleLeft, 268, 0, 234, 210), align: Texts.LineStart);

    /// <summary>What is no key is the description itself.</summary>
    private static string Description(TaskView task) => CustomLocalization.Get(task.taskDesc) is { Length: > 0 } text ? text : task.taskDesc;
}
