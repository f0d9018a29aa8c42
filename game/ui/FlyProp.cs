using System.Runtime.CompilerServices;
using Velvet.Popups;
using VelvetEngine;

namespace Velvet.Ui;

/// <summary>Knows which reward an icon stands for and how it flies to its counter.</summary>
public sealed class FlyProp : Component
{
    [Fresh]
    public SystemAwardItem? item;

    /// <summary>Another curve than the usual one.</summary>
    [Names<SceneObject>("CurveTemplate/")]
    public string customCurve = "";

    /// <summary>The path of the effect that trails behind.</summary>
    [Names<SceneObject>]
    public string customParticle = "";

    [ModuleInitializer]
    internal static void Register() => Templates.Register("UIRewardAnimation/RewardItem", static () =>
        new SceneObject("RewardItem", RectTransform.At(0, 0, 130, 130))
        {
            new Image { KeepsAspect = true, TakesTouches = false },
            new FlyProp(),
            new SceneObject("Number", RectTransform.Pinned(Alignment.LowerCenter, 0, -34, 200, 60))
            {
                new Label { Font = Fonts.Title, Size = 44, OutlineColor = Color.Hex("6B2350"), OutlineWidth = 4 },
            },
        });
}
