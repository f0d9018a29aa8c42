using System.Globalization;
using VelvetEngine;

namespace Velvet.Ui;

/// <summary>What a level asks for: a picture with the number that is left below it.</summary>
public sealed class GoalCounter : Part
{
    private readonly Icon icon;
    private readonly Label number = TextLook.Number.NewLabel();

    public GoalCounter(string name, [Names<Sprite>] string picture, RectTransform place, int count = 0) : base(name, place)
    {
        Add(icon = new("Icon", picture, RectTransform.Pinned(Alignment.UpperCenter, 0, 0, 118, 118)));
        Add(new SceneObject("Number", new RectTransform().Fill(top: 118)) { number });
        Show(count);
    }

    public int Count { get; private set; }

    /// <summary>Sets the number without a hop.</summary>
    public void Show(int count)
    {
        Count = count;
        number.Text = count.ToString(CultureInfo.InvariantCulture);
    }

    /// <summary>Takes one in: the picture hops and the number goes down.</summary>
    public void Feed()
    {
        if (Count > 0) Show(Count - 1);
        Tween.KillOf(icon.Rect, toEnd: true);
        Tween.Sequence()
            .Append(Tween.Scale(icon.Rect, new Vector3(1.18f, 0.84f, 1), 0.08f))
            .Append(Tween.Scale(icon.Rect, 1, 0.34f).Ease(Ease.OutBack));
    }
}
