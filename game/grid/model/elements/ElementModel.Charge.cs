namespace Velvet.GridCore;

/// <summary>A lawnmower takes in as many jellies as it has hit points, then it waits to drive and nothing hits it.</summary>
public sealed partial class ElementModel
{
    private int charge;

    /// <summary>When it became full.</summary>
    public float FullSince { get; private set; }

    public void AddCharge()
    {
        if (!isInvincible && ++charge >= hp) Fill();
    }

    public void Fill() => (isInvincible, FullSince) = (true, Clock.Now);
}
