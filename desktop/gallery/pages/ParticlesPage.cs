using System.Linq;
using Velvet.Ui;
using VelvetEngine;
using static VelvetEngine.RectTransform;

namespace Velvet.Desktop.Gallery;

/// <summary>Every particle effect in any colour, played where the pointer presses.</summary>
internal static class ParticlesPage
{
    public static SceneObject Build(GalleryStage stage)
    {
        var (effects, tints) = (new Choices(), new Choices());
        var place = new EffectPlace { Home = stage.Things.Transform, Choose = () => (effects.Chosen.First(), EffectsScene.ColorOf(tints.Chosen.First()), "effects/star") };
        var page = new SceneObject("Particles", new RectTransform().Fill())
        {
            new SceneObject("Place", new RectTransform().Fill()) { new TouchArea(), place },
            new Panel("Card", "kit/card", Pinned(Alignment.LowerCenter, 0, 190, 1000, 300))
            {
                Choices.New(Pinned(Alignment.UpperCenter, 0, -34, 940, 110), effects),
                Choices.New(Pinned(Alignment.UpperCenter, 0, -154, 940, 110), tints),
            },
        };
        effects.Fill([.. Resources.LoadAll<ParticleEffect>("").Select(static effect => effect.Name)]);
        tints.Fill(EffectsScene.Tints);
        effects.Chose = name =>
        {
            place.Play(new(0, 2));
            stage.Say(name);
        };
        return page;
    }
}
