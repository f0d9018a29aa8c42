using JxCore;

namespace Velvet.GridCore;

/// <summary>Keeps what lies behind the board as large as the camera sees.</summary>
public sealed class LevelBgCreater : Component
{
    /// <summary>None where the board has a painting of its own.</summary>
    public static LevelBgCreater? Instance => SingleObject.Get<LevelBgCreater>();

    public required LevelBgAdapter BgAdapter { get; init; }

    /// <summary>The level calls it whenever the camera has got its size for the boards.</summary>
    public void SetBgFitCam() => BgAdapter.Adapt();

    /// <summary>The adapter acts only when the level asks for it.</summary>
    protected override void OnCreate()
    {
        BgAdapter.Enabled = false;
        Owner.Add(BgAdapter);
    }
}
