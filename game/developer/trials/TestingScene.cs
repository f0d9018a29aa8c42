using MySkel;
using Velvet.Skeletons;

namespace Velvet.Developer;

/// <summary>Puts skins of a skeleton together, one after another.</summary>
public sealed class TestingScene : Component
{
    private readonly Skin customSkin = new("custom");

    public required MySkeletonAnimation character { get; init; }

    /// <summary>The one to begin with.</summary>
    public required string defaultSkin { get; init; }

    /// <summary>The one to put on next.</summary>
    public string addonSkin { get; set; } = "";

    [Names<Animation>] public string animation { get; set; } = "";

    /// <summary>All that are worn; later ones cover earlier ones.</summary>
    public List<string> skins { get; } = [];

    /// <summary>Puts on what was chosen.</summary>
    public void InitializeSkeleton()
    {
        if (addonSkin.Length == 0)
        {
            JxDebug.LogError("Add-on skin is empty");
            return;
        }
        skins.Add(addonSkin);
        addonSkin = "";
        Dress();
    }

    public void PlayAnimation()
    {
        character.AnimationState!.ClearTracks();
        character.AnimationState.AddAnimation(0, animation, false, 0);
    }

    protected override void OnFirstFrame()
    {
        skins.Add(defaultSkin);
        Dress();
    }

    private void Dress()
    {
        var skeleton = character.Skeleton!;
        customSkin.Clear();
        foreach (var name in skins)
            if (skeleton.data.FindSkin(name) is { } skin) customSkin.AddSkin(skin);
        skeleton.SetSkin(customSkin);
        skeleton.SetSlotsToSetupPose();
    }
}
