using static VelvetEngine.RectTransform;

namespace Velvet.Developer;

/// <summary>A box of gold beside a stage. It opens at the first win there.</summary>
public sealed class GoldBox : Part
{
    private const float RattleTime = 0.5f;

    private readonly Icon closed = new("Closed", "older/gold-box-closed", At(0, 0, 300, 274));
    private readonly Icon open = new("Open", "older/gold-box-open", At(-50, 44, 420, 362));

    private readonly OpenGoldBox gold = new();

    public GoldBox(RectTransform place) : base("Gold box", place)
    {
        Add(closed);
        Add(open);
        open.Add(gold);
        IsOpen = false;
    }

    public bool IsOpen { set => (closed.Item.Active, open.Item.Active) = (!value, value); }

    public void openAniSetting()
    {
        IsOpen = false;
        Tween.Shake(closed.Rect, RattleTime, 14).Then(ChangeGoldBox);
    }

    private void ChangeGoldBox()
    {
        IsOpen = true;
        gold.Begin();
    }
}
