using System.Linq;
using MySkel;
using Velvet.Skeletons;
using VelvetEngine;

namespace Velvet.Desktop.Gallery;

/// <summary>Stands at ease, is happy about a touch, and changes her dress.</summary>
internal sealed class HomeHeroine : Component, IClickHandler
{
    private static readonly string[] Dresses = ["dress-summer", "dress-party", "dress-gala"];

    private readonly MySkeletonGraphic figure = new()
    {
        skeletonDataAsset = Resources.Load<SkeletonDataAsset>("Characters/Heroine"),
        startingAnimation = "idle",
        startingLoop = true,
        TakesTouches = false,
    };

    private int dress;

    public void ChangeDress()
    {
        dress = (dress + 1) % Dresses.Length;
        Wear();
        Sounds.Play("select");
        Rejoice();
    }

    public void OnClick(PointerEvent e) => Rejoice();

    protected override void OnCreate()
    {
        if (figure.skeletonDataAsset?.GetSkeletonData(false) is not { } data) return;
        // Her feet stand at the lower edge, her height is that of the place.
        var room = (RectTransform)Transform;
        var scale = room.Height / data.height / 100;
        Owner.Add(new SceneObject("Figure", new RectTransform { Anchor = new(0.5f, 0), LocalScale = new(scale, scale, 1) }) { figure });
        Wear();
    }

    private void Rejoice()
    {
        if (figure.state is not { } state) return;
        state.SetAnimation(0, "happy", false);
        state.AddAnimation(0, "idle", true, 0);
    }

    private void Wear()
    {
        if (figure.Skeleton is not { } skeleton) return;
        var outfit = new Skin("outfit");
        foreach (var name in new[] { Dresses[dress], "hair-long", "shoes-heels" }.Where(name => skeleton.data.FindSkin(name) is not null))
            outfit.AddSkin(skeleton.data.FindSkin(name)!);
        skeleton.SetSkin(outfit);
        skeleton.SetSlotsToSetupPose();
    }
}
