using System;
using System.Linq;
using VelvetEngine;

namespace Velvet.Desktop.Gallery;

/// <summary>Particle effects in all colours, played wherever the pointer presses, before a comet that flies in circles.</summary>
internal static class EffectsScene
{
    public const string Name = "effects";

    private static readonly string[] Pictures = ["shard", "circle", "heart", "leaf", "petal", "bubble", "star", "snow", "drop"];
    public static readonly string[] Tints = ["pink", "yellow", "green", "blue", "purple", "orange", "white"];

    public static void Build()
    {
        new SceneObject("Camera") { new Camera { Background = Color.Hex("4A2A55") } }.Transform.Position = new(0, 0, -50);
        ParticleEffect.Build("drift", tint: Color.Hex("FFC1D6"), picture: "effects/petal");
        Comet();

        _ = new SceneObject("Events") { new EventSystem() };
        var (effects, tints, pictures) = (new Choices(), new Choices(), new Choices());
        var place = new EffectPlace { Choose = () => (effects.Chosen.First(), ColorOf(tints.Chosen.First()), "effects/" + pictures.Chosen.First()) };
        _ = new SceneObject("Panel", new RectTransform())
        {
            new Canvas { SortingOrder = 10 },
            new CanvasTouches(),
            new SceneObject("Place", new RectTransform().Fill()) { new TouchArea(), place },
            new SceneObject("Card", RectTransform.Pinned(Alignment.LowerCenter, 0, 36, 1000, 420))
            {
                new Image { Sprite = Resources.Picture("kit/card") },
                Choices.New(RectTransform.Pinned(Alignment.UpperCenter, 0, -30, 940, 110), effects),
                Choices.New(RectTransform.Pinned(Alignment.UpperCenter, 0, -150, 940, 110), tints),
                Choices.New(RectTransform.Pinned(Alignment.UpperCenter, 0, -270, 940, 110), pictures),
            },
        };
        effects.Fill([.. Resources.LoadAll<ParticleEffect>("").Select(static effect => effect.Name)]);
        tints.Fill(Tints);
        pictures.Fill(Pictures);
        effects.Chose = _ => place.Play(new(0, 2));
    }

    private static void Comet()
    {
        var comet = ParticleEffect.Build("comet", tint: Color.Hex("FFE08A"));
        comet.Add(new TrailRenderer { StartWidth = 0.7f, Time = 0.45f, StartColor = Color.Hex("FFE08A"), EndColor = Color.Hex("FF8FB100"), SortingOrder = -1 });
        Vector3[] round = [(-4, 6, 0), (0, 8, 0), (4, 6, 0), (0, 3.5f, 0), (-4, 0, 0), (0, -2, 0), (4, 0, 0), (0, 3.5f, 0), (-4, 6, 0)];
        Tween.Follow(comet.Transform, round, 5).Ease(Ease.Linear).Loop();
    }

    public static Color ColorOf(string tint) => Color.Hex(tint switch
    {
        "pink" => "FF5C8A",
        "yellow" => "FFD24A",
        "green" => "6BCF5C",
        "blue" => "62BDF5",
        "purple" => "B184EE",
        "orange" => "FF9445",
        _ => "FFFFFF",
    });
}

/// <summary>Plays the chosen effect where it was pressed last, again and again. What would never end is stopped after a while.</summary>
internal sealed class EffectPlace : Component, IPressHandler
{
    private const float LongestPlay = 2.5f;

    private Vector3 place = new(0, 2);

    public required Func<(string Effect, Color Tint, string Picture)> Choose { get; init; }

    protected override void OnFirstFrame()
    {
        Play(place);
        CallRepeatedly(() => Play(place), LongestPlay);
    }

    /// <summary>The effects lie below it; none means that they stand alone.</summary>
    public Transform? Home { get; init; }

    public void OnPress(PointerEvent e)
    {
        if (Camera.Main is { } camera) Play(camera.ScreenToWorld(e.Position));
    }

    public void Play(Vector3 at)
    {
        place = at;
        var (effect, tint, picture) = Choose();
        var item = ParticleEffect.Build(effect, tint: tint, picture: picture);
        if (Home is not null) item.Transform.SetParent(Home);
        item.Transform.Position = new(at.X, at.Y);
        if (item.Get<ParticleSystem>() is not { } system) return;
        system.Ended.Add(() => World.Destroy(item));
        system.CallLater(() => system.Stop(), LongestPlay);
    }
}
