using Velvet.Skeletons;

namespace Velvet.Assets;

/// <summary>Objects that belong to no board.</summary>
public static partial class AssetUtility
{
    private const string CharacterPath = "Assets/Art/AbResources/ZelUI/Character/{0}/Skel";

    /// <summary>The animation that shows what a booster does, played from its start.</summary>
    public static SceneObject? CreateUsePropAnim([Names<SceneObject>("Effects/Skel/")] string name)
    {
        var effect = InstantiatePrefab("Effects/Skel/" + name);
        effect?.ShowSkelAnim(name, loop: false);
        return effect;
    }

    /// <summary>The same, standing still.</summary>
    public static SceneObject? CreateUsePropAnimEditor([Names<SceneObject>("Effects/Skel/")] string name) => InstantiatePrefab("Effects/Skel/" + name);

    public static SceneObject? CreateSkelRewardAnimationObj([Names<SceneObject>("UIRewardAnimation/")] string name) =>
        InstantiatePrefab("UIRewardAnimation/" + name);

    /// <summary>A character for the interface, named after its id.</summary>
    public static MySkeletonGraphic? CreateCharacterSkeletonGraphic(string characterId)
    {
        if (InstantiatePrefab(string.Format(null, CharacterPath, characterId == "Ghost" ? "C1" : characterId)) is not { } character) return null;
        character.Name = characterId;
        return character.Get<MySkeletonGraphic>();
    }

    /// <summary>An object of a path in the middle of a holder that has its name and a size.</summary>
    public static SceneObject? CreateImageSceneObject([Names<SceneObject>] string name, float scale)
    {
        if (InstantiatePrefab(name) is not { } item) return null;
        var holder = new SceneObject(name);
        holder.Transform.LocalScale = new(scale, scale, scale);
        holder.Add(item);
        item.Transform.LocalPosition = Vector3.Zero;
        return holder;
    }
}
