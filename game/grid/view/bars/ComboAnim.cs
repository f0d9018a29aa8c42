/*
 * Shows one word of praise at a time, with two skeleton animations behind one shared FadeGroup.
 * Register makes Build known under its path; ShowEffect then picks a word, starts the animations
 * and the voice, and plans Hide for when they are over. Leave ends the show sooner with a short
 * fade. Both ways end in Hide, which brings everything back to the state that the next word needs.
 */
using System.Runtime.CompilerServices;
using Velvet.Skeletons;

namespace Velvet.GridCore;

/// <summary>Praises a long cascade with a big word in a fan of light, and a voice that says it.</summary>
public sealed class ComboAnim : Component
{
    private const float Length = 1.633f, LeaveTime = 0.15f;

    /// <summary>Over the board and its effects.</summary>
    private const int Order = 40;

    /// <summary>Small, middle and big praise with its variants.</summary>
    [NamesText]
    private static readonly string[] Keys =
    [
        "combo.small_1", "combo.small_2", "combo.small_3", "combo.small_4", "combo.small_5",
        "combo.middle_1", "combo.middle_2", "combo.middle_3", "combo.middle_4", "combo.big_1", "combo.big_2",
    ];

    /// <summary>
    /// Null while no praise is shown, which is how Leave knows that there is nothing to fade.
    /// </summary>
    private SceneObject? word;

    public required MySkeletonGraphic bg { get; init; }
    public required MySkeletonGraphic effect { get; init; }
    public required FadeGroup Group { get; init; }

    [ModuleInitializer]
    internal static void Register() => Templates.Register("Level/Grid/SkelCombo", Build);

    private static SceneObject Build()
    {
        // Made beforehand, because the component and the tree below must hold the same three
        // objects.
        var (light, stars, group) = (NewSkeleton("Effects/Skel/PraiseLight"), NewSkeleton("Effects/Skel/PraiseStars"), new FadeGroup());
        return new("Praise", new RectTransform())
        {
            new Canvas { Place = CanvasPlace.BeforeCamera, Distance = 30, SortingOrder = Order },
            new ComboAnim { bg = light, effect = stars, Group = group },
            group,
            new SceneObject("Light", RectTransform.At(0, BigWord.Height, 0, 0)) { light },
            new SceneObject("Stars", RectTransform.At(0, BigWord.Height, 0, 0)) { stars },
        };
    }

    /// <summary>Says a word of praise: "small", "middle" or "big". The seconds that it takes.</summary>
    public float ShowEffect(string name)
    {
        // Clears the word before, and with it the planned Hide that would otherwise cut this one
        // short.
        Hide();
        // The name has to occur in at least one key, as one of the matches is drawn next; "middle"
        // leaves four to draw from.
        var variants = Array.FindAll(Keys, key => key.Contains(name));
        var key = variants[RandomSource.Range(0, variants.Length)];
        word = new BigWord(key, key);
        Owner.Add(word);
        word.Active = true;
        foreach (var skeleton in new[] { bg, effect })
        {
            skeleton.Owner.Active = true;
            skeleton.state!.SetAnimation(0, "show", loop: false);
            // A step of no time and a new mesh put the first pose of "show" in place at once.
            skeleton.Update(0);
            skeleton.UpdateMesh();
        }
        // The voice goes by the key without its prefix: "combo.small_3" asks for "small_3".
        SoundManager_N.Instance?.Combo(key[(key.IndexOf('.') + 1)..]);
        CallLater(Hide, Length);
        return Length;
    }

    /// <summary>The player has seen enough of the word.</summary>
    public void Leave()
    {
        if (word != null) Tween.Fade(Group, 0, LeaveTime).Then(Hide);
    }

    private void Hide()
    {
        // Either the planned call or the fade may get here first, so both are ended; the alpha
        // goes back to 1 because Leave may have lowered it.
        CancelCalls();
        Tween.KillOf(Group);
        Group.Alpha = 1;
        World.Destroy(word);
        word = null;
        bg.Owner.Active = effect.Owner.Active = false;
    }

    private static MySkeletonGraphic NewSkeleton([Names<SkeletonDataAsset>] string path) =>
        new() { skeletonDataAsset = Resources.Load<SkeletonDataAsset>(path), TakesTouches = false };
}
