using VelvetEngine;

namespace Velvet.GridCore;

/// <summary>The station at the end of the track.</summary>
public sealed class ElementTrainStation : Element
{
    public enum State { Still, RollBegin, OneCarriageIn }

    public void TrainRollBegin() { }
    public void OneCarriageIn() { }
}
