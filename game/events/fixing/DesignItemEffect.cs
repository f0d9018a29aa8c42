/*
 * Shows on one Visual that it has changed: a short squash, a switch from the default picture to
 * the correct one, and a burst of stars. SetTarget has to come first, because both play methods
 * return at once while there is no target, and the callback is then not called. PlayOnApply picks
 * the way of switching by effect type, and each way finishes in the same local End, which adds the
 * stars and reports completion.
 */
namespace Velvet.Activities;

/// <summary>Celebrates one thing that has changed, with the more stars the larger it is.</summary>
public sealed class DesignItemEffect : Component
{
    /// <summary>What one unit of the canvas counts for the sizes below.</summary>
    private const float Unit = 0.1f;

    private const int MinEmitCount = 15, MaxEmitCount = 35;

    /// <summary>Things whose area is four times this, or larger, bring the most stars.</summary>
    private const float FullArea = 1500;

    private const float LeastSquashed = 5, SquashRange = 80, MostSquash = 0.12f, SquashTime = 0.25f;
    private const float BlendTime = 0.5f;
    private const float HopTime = 0.325f, HopHeight = 2.5f, HopNarrowing = 0.25f;

    private Visual? target;
    private DesignItemEffectType effectType;

    private static Curve? Hop => Resources.Load<Curve>("hop");

    public void SetTarget(Visual atarget, DesignItemEffectType aeffectType) => (target, effectType) = (atarget, aeffectType);

    /// <summary>Squashes it for a moment, large things more than small ones.</summary>
    public void PlayOnChange()
    {
        if (target is not { } thing) return;
        var size = thing.Place.Size * Unit;
        // The mean of width and height decides. A thing of 300 by 200 gives 30 and 20, mean 25, so
        // (25 - 5) / 80 = 0.25 of the most, a squash of 0.03 and a scale of 1.03 by 0.97.
        var squash = Numbers.Clamp01(((size.X + size.Y) / 2 - LeastSquashed) / SquashRange) * MostSquash;
        Tween.KillOf(thing.Place);
        thing.Place.LocalScale = new(1 + squash, 1 - squash, 1);
        Tween.Scale(thing.Place, 1, SquashTime).Ease(Ease.OutBack);
    }

    /// <summary>Shows the right look of the thing.</summary>
    public void PlayOnApply(Action? complete)
    {
        if (target is not { } thing) return;
        void End()
        {
            AddStars(thing);
            complete?.Invoke();
        }
        thing.correctSprite.Owner.Active = true;
        // The old look stays on only for the blend, which needs both pictures at once and turns
        // the old one off itself.
        thing.defaultSprite.Owner.Active = effectType is DesignItemEffectType.HorizontalBlendWithParticle;
        switch (effectType)
        {
            case DesignItemEffectType.HorizontalBlendWithParticle: Blend(thing, End); break;
            case DesignItemEffectType.BounceScaleWithParticle: Bounce(thing.Place, End); break;
            default: End(); break;
        }
    }

    private static void Blend(Visual thing, Action end)
    {
        thing.defaultSprite.FillsFromRight = true;
        // The two fills add up to 1 at each step, so the edge of the new picture meets that of the
        // old one.
        Tween.Run(BlendTime, way => (thing.correctSprite.Fill, thing.defaultSprite.Fill) = (way, 1 - way)).On(thing.correctSprite).Then(() =>
        {
            thing.defaultSprite.Owner.Active = false;
            end();
        });
    }

    private static void Bounce(RectTransform place, Action end)
    {
        // A squash from PlayOnChange may still be running on this place. It is brought to its end
        // first, because the hop below reads the present position and scale as its starting point.
        Tween.KillOf(place, toEnd: true);
        Tween.MoveAnchoredY(place, place.AnchoredPosition.Y + HopHeight / Unit, HopTime).Ease(Hop);
        Tween.ScaleX(place, place.LocalScale.X - HopNarrowing, HopTime).Ease(Hop).Then(end);
    }

    private static void AddStars(Visual thing)
    {
        var half = thing.Place.Size / 2;
        // A thing of 600 by 400 has halves of 300 and 200, so 30 * 20 / 1500 = 0.4, which gives 15
        // + 20 * 0.4 = 23 stars.
        var share = Numbers.Clamp01(half.X * Unit * half.Y * Unit / FullArea);
        var stars = ParticleEffect.Build("applause", size: ParticleEffect.OnCanvas);
        if (stars.Get<ParticleSystem>() is { } system)
        {
            system.FirstBurst = (int)(MinEmitCount + (MaxEmitCount - MinEmitCount) * share);
            system.BirthBox = (Vector3)(half / ParticleEffect.OnCanvas);
        }
        stars.Add(new JxCore.ParticleDestroyer());
        thing.Place.Owner.Add(stars);
    }
}
