using System;
using System.Collections.Generic;
using System.Linq;
using Velvet.Skeletons;
using VelvetEngine;

namespace Velvet.Desktop.Gallery;

/// <summary>The controls of the skeleton stage.</summary>
internal sealed class SkeletonPanel : Component
{
    /// <summary>How far the camera moves to look away.</summary>
    public const float Away = 10.8f;

    private static readonly Color Plum = Color.Hex("7B2D6B");
    private static readonly Color[] Tints = [Color.White, Color.Hex("FF9AC4"), Color.Hex("9AD8FF"), Color.Hex("FFFFFF80")];

    private readonly Label title = new() { Size = 76, LeastSize = 40, Font = Fonts.Title, ShadowColor = Color.Hex("A8265C"), ShadowOffset = new(0, -6) };
    private readonly Label count = new() { Size = 44, Font = Fonts.Title };
    private readonly Choices animations = new();

    /// <summary>Looks such as "hair-long" and "hair-short" dress the same part; one of each makes a whole figure.</summary>
    private readonly Choices skins = new() { CanBeNone = true, GroupOf = static name => name.Contains('-') ? name.Split('-')[0] : "" };

    private readonly List<SkeletonDataAsset> assets = [.. Resources.LoadAll<SkeletonDataAsset>("").OrderBy(static asset => asset.Name.StartsWith("tests", StringComparison.Ordinal))];
    private int shown;
    private int tint;
    private (int, int) counted;

    public required SkeletonStage Stage { get; init; }
    public required Transform Camera { get; init; }

    protected override void OnCreate()
    {
        animations.Chose = Stage.Play;
        skins.Chose = _ => Stage.Wear(skins.Chosen);
        Head().Transform.SetParent(Transform, keepWorld: false);
        Card().Transform.SetParent(Transform, keepWorld: false);
    }

    protected override void OnFirstFrame() => Turn(0);

    protected override void OnAfterFrame()
    {
        var (running, all) = (0, 0);
        foreach (var skeleton in World.All<MySkeletonAnimation>())
        {
            all++;
            if (skeleton.Enabled) running++;
        }
        if (counted == (running, all)) return;
        counted = (running, all);
        count.Text = $"{running} awake, {all - running} asleep";
    }

    private void Turn(int way)
    {
        shown = (shown + way + assets.Count) % assets.Count;
        var asset = assets[shown];
        title.Text = asset.Name.Split('/')[^1];
        Stage.Show(asset);
        if (Stage.Shown!.skeleton?.data is not { } data) return;
        skins.Fill([.. data.skins.Select(static skin => skin.Name).Where(static name => name != "default")]);
        animations.Fill([.. data.animations.Select(static animation => animation.Name)]);
    }

    private SceneObject Head() => new("Head", RectTransform.Pinned(Alignment.UpperCenter, 0, -36, 1000, 260))
    {
        new SceneObject("Ribbon", RectTransform.Pinned(Alignment.UpperCenter, 0, 0, 700, 150))
        {
            new Image { Sprite = Resources.Picture("kit/ribbon") },
            new SceneObject("Title", new RectTransform().Fill(40, 10, 40, 0)) { title },
        },
        Round("kit/round-cream", RectTransform.Pinned(Alignment.UpperLeft, 10, -20, 110, 110), "kit/glyph-left", () => Turn(-1)),
        Round("kit/round-cream", RectTransform.Pinned(Alignment.UpperRight, -10, -20, 110, 110), "kit/glyph-right", () => Turn(1)),
        new SceneObject("Count", RectTransform.Pinned(Alignment.LowerCenter, 0, 0, 560, 84))
        {
            new Image { Sprite = Resources.Picture("kit/pill") },
            new SceneObject("Text", new RectTransform().Fill(70)) { count },
            new SceneObject("Star", new RectTransform { Anchor = new(0, 0.5f), AnchoredPosition = new(44, 6), LocalScale = new(0.5f, 0.5f, 1) })
            {
                new MySkeletonGraphic { skeletonDataAsset = Resources.Load<SkeletonDataAsset>("Effects/Skel/Star"), startingAnimation = "turn", startingLoop = true, TakesTouches = false },
            },
        },
    };

    private SceneObject Card()
    {
        var card = new SceneObject("Card", RectTransform.Pinned(Alignment.LowerCenter, 0, 36, 1000, 690)) { new Image { Sprite = Resources.Picture("kit/card") } };
        card.Add(Choices.New(RectTransform.Pinned(Alignment.UpperCenter, 0, -30, 940, 120), animations));
        card.Add(Choices.New(RectTransform.Pinned(Alignment.UpperCenter, 0, -155, 940, 120), skins));
        card.Add(Measure("Speed", -300, 2, Stage.Speed, value => Stage.Speed = value));
        card.Add(Measure("Fade", -375, 1, Stage.Fade, value => Stage.Fade = value));
        var row = new SceneObject("Switches", RectTransform.Pinned(Alignment.LowerCenter, 0, 30, 940, 190)) { new Row { Spacing = 36 } };
        row.Add(Switch("Mirror", "room/mirror", on => Stage.IsMirrored = on));
        row.Add(Switch("Tint", "icons/palette", _ => Stage.Tint = Tints[++tint % Tints.Length], stays: false));
        row.Add(Switch("Mask", "icons/heart", on => Stage.IsMasked = on));
        row.Add(Switch("Glow", "icons/sparkles", on => Stage.Glows = on));
        row.Add(Switch("Look away", "icons/camera", on => Tween.MoveX(Camera, on ? Away : 0, 0.7f).Ease(Ease.InOutQuad)));
        card.Add(row);
        return card;
    }

    private static SceneObject Measure(string name, float y, float most, float value, Action<float> set)
    {
        var track = new RectTransform().Fill(4, 4, 4, 4);
        var filled = new RectTransform().Fill();
        var knob = new RectTransform { AnchorMin = new(0, 0.5f), AnchorMax = new(0, 0.5f), SizeDelta = new(68, 68) };
        var slider = new Slider { Filled = filled, Knob = knob, Changed = { share => set(share * most) } };
        slider.SetSilently(value / most);
        return new(name, RectTransform.Pinned(Alignment.UpperCenter, 0, y, 880, 64))
        {
            new SceneObject("Name", RectTransform.Pinned(Alignment.MiddleLeft, 0, 0, 180, 64)) { new Label { Text = name, Size = 42, Color = Plum, Align = Alignment.MiddleLeft } },
            new SceneObject("Slider", RectTransform.Pinned(Alignment.MiddleRight, 0, 0, 670, 36))
            {
                new Image { Sprite = Resources.Picture("kit/slider") },
                slider,
                new SceneObject("Track", track)
                {
                    new SceneObject("Fill", filled) { new Image { Sprite = Resources.Picture("kit/slider-fill"), TakesTouches = false } },
                    new SceneObject("Knob", knob) { new Image { Sprite = Resources.Picture("kit/knob") } },
                },
            },
        };
    }

    /// <summary>A round button with a picture and a name below; it stays down while it is on.</summary>
    private static SceneObject Switch(string name, string picture, Action<bool> change, bool stays = true)
    {
        var isOn = false;
        var face = new Image { Sprite = Resources.Picture("kit/round-cream") };
        var look = new PictureLook { Target = face, Normal = face.Sprite, Pressed = Resources.Picture("kit/round-cream-pressed") };
        void Click()
        {
            isOn = !isOn;
            if (stays) look.Normal = face.Sprite = Resources.Picture(isOn ? "kit/round-pink" : "kit/round-cream");
            change(isOn);
        }

        return new(name, new RectTransform { Size = new(150, 190) })
        {
            new SceneObject("Button", RectTransform.Pinned(Alignment.UpperCenter, 0, -6, 118, 118))
            {
                face,
                new Button { Looks = { look }, Clicked = { Click } },
                new SceneObject("Picture", RectTransform.At(0, 0, 76, 76)) { new Image { Sprite = Resources.Picture(picture), KeepsAspect = true, TakesTouches = false } },
            },
            new SceneObject("Name", RectTransform.Pinned(Alignment.LowerCenter, 0, 0, 190, 44)) { new Label { Text = name, Size = 34, Color = Plum } },
        };
    }

    private static SceneObject Round(string face, RectTransform place, string glyph, Action clicked)
    {
        var image = new Image { Sprite = Resources.Picture(face) };
        return new("Button", place)
        {
            image,
            new Button { Looks = { new PictureLook { Target = image, Normal = image.Sprite, Pressed = Resources.Picture(face + "-pressed") } }, Clicked = { clicked } },
            new SceneObject("Glyph", RectTransform.At(0, 0, 60, 60)) { new Image { Sprite = Resources.Picture(glyph), KeepsAspect = true, TakesTouches = false, Color = Plum } },
        };
    }
}
