using MySkel;
using Velvet.Assets;
using Velvet.Skeletons;

namespace Velvet.HomeMap;

/// <summary>A character of the map in the interface. Another look of the same character keeps its skeleton.</summary>
public sealed class CharacterUISkel : Component
{
    private MySkeletonGraphic? skeleton;
    private string character = "";
    private bool isInit;

    /// <summary>What it shows at first; empty for nothing.</summary>
    public string initSkinId = "";
    [Names<Animation>] public string initAnimationName = "";
    public bool loop;

    /// <summary>Shows a look such as "C5_happy"; false when there is no such character.</summary>
    public bool UpdateView(string skinId, [Names<Animation>] string animationName, bool loop)
    {
        if (skinId.Length == 0 || animationName.Length == 0) return false;
        var id = skinId.Split('_')[0];
        if (skeleton != null && character != id)
        {
            World.Destroy(skeleton.Owner);
            skeleton = null;
        }
        if (skeleton == null)
        {
            skeleton = AssetUtility.CreateCharacterSkeletonGraphic(id);
            if (skeleton is null) return false;
            character = id;
            skeleton.Transform.SetParent(Transform, keepWorld: false);
        }
        skeleton.Skeleton?.SetSkin(skinId);
        skeleton.AnimationState?.SetAnimation(0, animationName, loop);
        return isInit = true;
    }

    protected override void OnEnabled()
    {
        if (!isInit) UpdateView(initSkinId, initAnimationName, loop);
    }
}
