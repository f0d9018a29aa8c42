using static VelvetEngine.RectTransform;

namespace Velvet.Activities;

/// <summary>Two pictures to choose from. Only the first choice counts.</summary>
public sealed class SelectionUI : Part
{
    private const float ComeTime = 0.25f, MarkTime = 0.35f;
    private const float HopTime = 0.45f;

    private readonly SelectionOption[] options =
    [
        new("Left", "sky", At(-226, 2, 404, 388)),
        new("Right", "lilac", At(226, 2, 404, 388)),
    ];

    private readonly Icon handTut = new("Hand", "icons/hand-up", At(-90, -190, 150, 150));
    private Action<bool>? answer;

    public SelectionUI(string name, RectTransform place) : base(name, place)
    {
        Add(new Image { Sprite = Resources.Picture("kit/card") });
        foreach (var option in options) Add(option);
        Add(handTut);
    }

    /// <summary>The first picture is the right one. On which side it lies is left to chance.</summary>
    public void Init(IReadOnlyList<Sprite> pictures, Action<bool> onSelect)
    {
        answer = onSelect;
        var right = RandomSource.Range(0, 2);
        options[right].Init(true, pictures[0], correct => Choose(options[right], correct));
        options[1 - right].Init(false, pictures[1], correct => Choose(options[1 - right], correct));
        Preferences.SetInt("tut_oncetime", 1);
        Item.Active = true;
        Rect.LocalScale = Vector3.Zero;
        Tween.Scale(Rect, 1, ComeTime).Ease(Ease.OutBack);
        Hop();
    }

    /// <summary>Leaves when the mark on the chosen card has been seen.</summary>
    public void HideUI(Action Complete) => Tween.Scale(Rect, 0, ComeTime).Ease(Ease.InBack).Delay(MarkTime).Then(() =>
    {
        Item.Active = false;
        Complete();
    });

    private void Choose(SelectionOption option, bool correct)
    {
        if (answer is not { } told) return;
        answer = null;
        handTut.Item.Active = false;
        option.ShowMark();
        told(correct);
    }

    /// <summary>The hand goes from one card to the other and favours neither.</summary>
    private void Hop()
    {
        handTut.Item.Active = true;
        Tween.KillOf(handTut.Rect);
        handTut.Rect.AnchoredPosition = new(-90, -190);
        Tween.MoveAnchoredX(handTut.Rect, 90, 2 * HopTime).Ease(Ease.InOutSine).Loop(backAndForth: true);
        Tween.MoveAnchoredY(handTut.Rect, -160, HopTime).Ease(Ease.OutQuad).Loop(backAndForth: true);
    }
}
