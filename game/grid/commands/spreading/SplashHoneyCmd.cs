namespace Velvet.GridCore;

/// <summary>A honey jar splashes along its row or column.</summary>
public sealed class SplashHoneyCmd : BaseCommand
{
    public SplashHoneyCmd(int row, int col, BombType type)
    {
    }

    public SplashHoneyCmd(ElementModel honeyJar)
    {
    }

    public override void Start() => Done();
}
