/*
 * Shows a banner in the middle of the camera's view, with its sounds, and holds the animate
 * counter up until the wait is over. It is a coroutine, so it has to be run to its end for the
 * counter to come down again.
 */
using System.Collections;

namespace Velvet.ChipCore;

/// <summary>Words over the board, for which the turn waits.</summary>
public sealed partial class GameMain
{
    private const float FinaleTime = 2.2f;
    private const float PartyTime = 1.2f;

    /// <summary>How long a banner stays.</summary>
    public float showTextEffectBaseDelayTime = 0.9f;

    public IEnumerator ShowTextEffect(SpawnStringEffectType effectTextType)
    {
        var stay = showTextEffectBaseDelayTime;
        // Leaves before the counter is raised, so nothing has to be undone.
        if (BoardManager.main.slotGroup == null) yield break;
        SoundSFX.Play(SFXIndex.SlidePopupShow, false, 0);
        SoundSFX.Play(SFXIndex.SlidePopupHide, false, stay);
        var isParty = effectTextType == SpawnStringEffectType.TextEffectSweetParty;
        if (isParty) SoundSFX.Play(SFXIndex.SweetFestivalStart, false, 0);
        if (effectTextType == SpawnStringEffectType.TextEffectShuffle) SoundSFX.Play(SFXIndex.Shuffle, false, 0);
        animate++;
        var banner = SpawnStringEffect.GetSpawnEffectObject(effectTextType);
        if (banner != null) banner.Transform.Position = Camera.Main!.Transform.Position.WithZ(0);
        yield return null;
        if (isParty) ShowFinale();
        SpawnPool.Despawn(banner, stay);
        // A party holds the counter for 1.2 seconds whatever the banner's own stay; the finale
        // lasts 2.2 and so plays on after the wait.
        yield return Wait.Seconds(isParty ? PartyTime : stay);
        animate--;
    }

    private static void ShowFinale()
    {
        var board = BoardManager.main.slotGroup!.Transform.Position;
        World.Destroy(ContentAssistant.main.GetItem("Eff_Finale", new(0, board.Y - 4 * BoardManager.slotoffset, 800)), FinaleTime);
    }
}
