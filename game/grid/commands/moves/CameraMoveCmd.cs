namespace Velvet.GridCore;

/// <summary>The camera moves on to another part of the board.</summary>
public sealed class CameraMoveCmd : BaseCommand
{
    public CameraMoveCmd(GridCameraPointConfig[] neadToPassPoints)
    {
    }

    public override void Start() => Done();
}
