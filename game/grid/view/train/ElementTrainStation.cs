namespace Velvet.GridCore;

/// <summary>The station at the end of the track, which swallows the train.</summary>
public sealed class ElementTrainStation : Element
{
    /// <summary>Its gate lies over the carriages that drive in.</summary>
    private const float ZOffset = -0.06f;

    public void TrainRollBegin() => PlayLoop("in_1");
    public void OneCarriageIn() => PlayOnce("in_2");

    protected override void InitView()
    {
        base.InitView();
        _zOffset = ZOffset;
    }
}
