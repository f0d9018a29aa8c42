using JxCore;
using Velvet.Skeletons;

namespace Velvet.Ui;

/// <summary>The stars of the map's player. What is spent shows for a moment beside them.</summary>
[Plays("Effects/Skel/Star", Arrived)]
public sealed class StarPropertyView : AmountPropertyView
{
    private const string Arrived = "star_arrived";
    private const float DecreaseTime = 2;

    private float dereaseTime;

    /// <summary>The number that is spent.</summary>
    public required Label decreaseNumEff { get; init; }

    /// <summary>How clearly it is seen, by the share of its time that has passed.</summary>
    public required Curve dereaseAlphaCurve { get; init; }

    protected override ModelPropKey Key => ModelPropKey.UserStar;
    protected override string Arrival => Arrived;

    public void Decrease(int num)
    {
        if (num < 1) return;
        dereaseTime = 0;
        decreaseNumEff.Text = $"-{num}";
        decreaseNumEff.Owner.Active = true;
        SetOpacity(0);
    }

    protected override int AmountOf(UserModel user) => user.StarInfo.Star;
    protected override void PlaySound() => SoundManager_N.Instance?.GainStar();

    protected override void OnCreate()
    {
        base.OnCreate();
        decreaseNumEff.Owner.Active = false;
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        if (!decreaseNumEff.Owner.Active) return;
        dereaseTime += Clock.Delta;
        SetOpacity(dereaseAlphaCurve.At(dereaseTime / DecreaseTime));
        if (dereaseTime >= DecreaseTime) decreaseNumEff.Owner.Active = false;
    }

    private void SetOpacity(float alpha) => decreaseNumEff.Color = decreaseNumEff.Color.WithA(alpha);
}
