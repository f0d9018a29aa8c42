using static VelvetEngine.RectTransform;

namespace Velvet.Developer;

/// <summary>A box of gold beside a stage. It opens at the first win there.</summary>
public sealed class GoldBox : Part
{
    private const float RattleTime = 0.5f;

    /// <summary>Seconds until the gold has been seen.</summary>
    public const float OpenTime = RattleTime + OpenGoldBox.LookTime;

    private readonly Icon closed = new("Closed", "older/gold-box-closed", At(0, 0, 300, 274));
    private readonly Icon open = new("Open", "older/gold-box-open", At(-50, 44, 420, 362));

    private readonly OpenGoldBox gold = new();

    public GoldBox(RectTransform place) : base("Gold box", place)
    {
        Add(closed);
        Add(open);
        open.Add(gold);
        IsEmpty = false;
    }

    /// <summary>An empty box is not seen.</summary>
    public bool IsEmpty { set => (closed.Item.Active, open.Item.Active) = (!value, false); }

    public void openAniSetting()
    {
        IsEmpty = false;
        Tween.Shake(closed.Rect, RattleTime, 14).Then(ChangeGoldBox);
    }

    private void ChangeGoldBox()
    {
        (closed.Item.Active, open.Item.Active) = (false, true);
        gold.Begin();
    }
}
