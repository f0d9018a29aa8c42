namespace Velvet.GridCore;

/// <summary>Coins of a bomb fly to the counter.</summary>
public sealed class FlyingCashCmd : BaseCommand
{
    public FlyingCashCmd(int value, float startX, float startY)
    {
    }

    public override void Start() => Done();
}
