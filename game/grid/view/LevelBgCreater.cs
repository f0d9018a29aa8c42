using JxCore;

namespace Velvet.GridCore;

/// <summary>Keeps what lies behind the board as large as the camera sees.</summary>
public sealed class LevelBgCreater : Component
{
    /// <summary>None where the board has a painting of its own.</summary>
    public static LevelBgCreater? Instance => SingleObject.Get<LevelBgCreater>();

    public required LevelBgAdapter BgAdapter { get; init; }

    /// <summary>Call it whenever the camera got another size.</summary>
    public void SetBgFitCam() => BgAdapter.Adapt();

    protected override void OnCreate() => Owner.Add(BgAdapter);
}
