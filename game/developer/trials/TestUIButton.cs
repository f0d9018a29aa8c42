using Velvet.Skeletons;

namespace Velvet.Developer;

/// <summary>Lets a layer of ice break again and again, once a click.</summary>
public sealed class TestUIButton : Component
{
    private MySkeletonAnimation? anim;

    /// <summary>The first skeleton there or below plays.</summary>
    public required SceneObject obj { get; init; }

    public void OnClick()
    {
        Log.Info($"Button click: {Owner.Name}");
        if (anim == null) anim = obj.GetBelow<MySkeletonAnimation>();
        if (anim == null) return;
        anim.AnimationName = "";
        anim.loop = false;
        anim.AnimationName = "break";
        anim.Update(0);
    }
}
