namespace Velvet.GridCore;

/// <summary>A lawnmower takes in as many jellies as it has hit points, then it waits to drive and nothing hits it.</summary>
public sealed partial class ElementModel
{
    private int charge;

    public void AddCharge()
    {
        if (!isInvincible) isInvincible = ++charge >= hp;
    }
}
