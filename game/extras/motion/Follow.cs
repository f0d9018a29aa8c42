namespace Velvet.Extras;

/// <summary>Keeps its object where another one is.</summary>
public sealed class Follow : Component
{
    public SceneObject? FollowObj { get; set; }

    protected override void OnFrame()
    {
        if (FollowObj != null) Transform.Position = FollowObj.Transform.Position;
    }
}
