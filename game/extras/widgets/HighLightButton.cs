using Velvet.Skeletons;

namespace Velvet.Extras;

/// <summary>A button whose picture, and skeleton if it has one, lights up while it is pressed.</summary>
public sealed class HighLightButton : Button
{
    internal const string AdjustPercentage = "_AdjustPercentage";

    /// <summary>Seconds to light up, or to go out: from half lit only half of them.</summary>
    internal const float TransitionTime = 0.06f;

    private readonly Material light = new("highlight", "highlight");

    /// <summary>What is lit; without one the first picture of the button.</summary>
    public Image? targetImg { get; set; }
    public MySkeletonGraphic? targetSkel { get; set; }

    /// <summary>A skeleton has its own, or stays as it is.</summary>
    public Material? highLightedMatSkel { get; set; }

    /// <summary>From 0 to 1, how lit it is.</summary>
    public float Highlight { get; private set; }

    /// <summary>A step on the way from 0 to 1, or back.</summary>
    internal static float Approach(float value, bool isWanted, float time) => Numbers.Clamp01(value + (isWanted ? 1 : -1) * Clock.Delta / time);

    protected override void OnCreate()
    {
        if (targetImg == null) targetImg = Owner.GetBelow<Image>();
        if (targetSkel == null) targetSkel = Owner.GetBelow<MySkeletonGraphic>();
    }

    protected override void OnFrame()
    {
        var next = Approach(Highlight, State == ControlState.Pressed, TransitionTime);
        if (next != Highlight) SetHighlightPercentage(next);
    }

    private void SetHighlightPercentage(float percentage)
    {
        Highlight = percentage;
        light.Set(AdjustPercentage, percentage);
        if (targetImg != null) targetImg.Material = percentage > 0 ? light : null;
        if (targetSkel == null || highLightedMatSkel is not { } skeletonLight) return;
        skeletonLight.Set(AdjustPercentage, percentage);
        targetSkel.Material = percentage > 0 ? skeletonLight : null;
    }
}
