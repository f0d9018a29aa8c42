using MySkel;
using Velvet.Skeletons;

namespace Velvet.Developer;

/// <summary>Dresses a figure in several skins at once: each that is added comes on top of those before.</summary>
public sealed class TestingScene : Component
{
    private readonly Skin customSkin = new("custom");

    public required MySkeletonGraphic character { get; init; }
    public required string defaultSkin { get; init; }

    /// <summary>The next one to put on.</summary>
    public string addonSkin { get; set; } = "";
    public string animation { get; set; } = "";
    public List<string> skins { get; private set; } = [];

    /// <summary>Puts the next skin on.</summary>
    public void InitializeSkeleton()
    {
        if (addonSkin.Length == 0)
        {
            JxDebug.LogError("Add-on skin is empty");
            return;
        }
        skins.Add(addonSkin);
        addonSkin = "";
        Wear();
    }

    public void PlayAnimation()
    {
        character.state!.ClearTracks();
        character.state.AddAnimation(0, animation, false, 0);
    }

    protected override void OnFirstFrame()
    {
        skins = [defaultSkin];
        Wear();
    }

    private void Wear()
    {
        if (character.Skeleton is not { } skeleton) return;
        customSkin.Clear();
        foreach (var name in skins)
            if (skeleton.data.FindSkin(name) is { } skin) customSkin.AddSkin(skin);
        skeleton.SetSkin(customSkin);
        skeleton.SetSlotsToSetupPose();
    }
}
