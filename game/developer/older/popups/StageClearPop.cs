/*
 * Shows a jelly that jumps for joy after a won stage, then opens the popup that follows. New
 * builds the scene with the jelly hidden, and Init shows it and starts its clip after one clock
 * step. From there the clip leads: at set moments it calls back into the character on the same
 * object, for the sounds and at last for End. End hides the jelly, counts a mission if one was
 * played, and opens the next popup.
 */
using gemRound;
using Popup;
using Velvet.BoardCore;
using static VelvetEngine.RectTransform;

namespace Velvet.Developer;

/// <summary>Somebody who jumps for joy over a stage that was won.</summary>
public sealed class StageClearPop : Component
{
    public required StageClearCharacter Character { get; init; }

    public static StageClearPop New()
    {
        var character = new StageClearCharacter();
        var popup = new StageClearPop { Character = character };
        var jelly = new SceneObject("Character", At(0, 60, 460, 460))
        {
            character,
            new ClipPlayer { Clips = { StageClearCharacter.NewClip() } },
            new Friend("Jelly", "brick1_0", At(0, 0, 420, 420)),
            new Sticker("Words", Sticker.Gold, 130, At(0, 420, 980, 200)) { Key = "older.clear" },
        };
        jelly.Active = false;
        _ = new SceneObject("Stage clear", new RectTransform().Fill()) { popup, jelly };
        return popup;
    }

    public void Init()
    {
        Character.Owner.Active = true;
        CallLater(() => Character.Get<ClipPlayer>()!.Play(StageClearCharacter.ClipName), Clock.StepLength);
    }
}

/// <summary>What happens at the moments of its jumps.</summary>
public sealed class StageClearCharacter : Component
{
    public const string ClipName = "anim_clear_clip";

    /// <summary>
    /// The numbers given to PlaySound in NewClip are places in this list, so its order must be
    /// kept.
    /// </summary>
    [Names<SoundClip>] private static readonly string[] SoundsOfClip = ["clear", "ClearJewel", "popup"];

    /// <summary>
    /// "Jelly" must stay the name of the friend that New puts beside the player, and the empty name
    /// moves the whole character. Sound 1 falls on the top of both jumps, at 0.75 and 1.35, and
    /// sound 2 on the moment the shrinking starts. End is called at 2.38, just within the 2.4 of
    /// the clip.
    /// </summary>
    public static Clip NewClip() => new Clip(ClipName, 2.4f)
        .Scale("", (0, 0.2f), (0.3f, 1.1f), (0.45f, 1), (2.1f, 1), (2.4f, 0.1f))
        .MoveAnchored("Jelly", (0.45f, new(0, 0)), (0.75f, new(0, 190)), (1.05f, new(0, 0)), (1.35f, new(0, 190)), (1.65f, new(0, 0)))
        .Turn("Jelly", (0.45f, 0), (0.75f, 14), (1.05f, 0), (1.35f, -14), (1.65f, 0))
        .Call<StageClearCharacter>(0.05f, static it => it.PlaySound(0))
        .Call<StageClearCharacter>(0.75f, static it => it.PlaySound(1))
        .Call<StageClearCharacter>(1.35f, static it => it.PlaySound(1))
        .Call<StageClearCharacter>(2.1f, static it => it.PlaySound(2))
        .Call<StageClearCharacter>(2.38f, static it => it.End());

    private void PlaySound(int sound) => SoundManager.PlayEffect(SoundsOfClip[sound], false, 1);

    /// <summary>A won level is counted by the popup that tells it; a mission has a count of its own.</summary>
    private void End()
    {
        Owner.Active = false;
        // Read before CountMission clears the flag, because the choice of the popup below still
        // needs it.
        var isMission = GameManager.Instance.m_specialmissionchk;
        if (isMission) CountMission();
        var popup = PopupSystem.GetOpenBuilder().SetType(isMission ? PopupType.PopupSetting : PopupType.PopupGameComplete).Open()!;
        if (Rehearsal.IsRunning) popup.OnCloseEvent = static () => Rehearsal.End(isWon: true);
    }

    private static void CountMission()
    {
        var game = GameManager.Instance;
        game.m_specialmissionchk = false;
        // The level is raised first and the new value stored: 4 becomes 5, and 5 is saved. This
        // happens even when there is no current player, whose own counts are then left out.
        SecurityPlayerPrefs.SetInt("nowmissionlevel", ++game.m_GameData.NowMissionLevel);
        if (PlayerData.current is not { } player) return;
        player.mainLevel++;
        player.match3Data.level++;
        player.match3Data.turnPlay = 0;
    }
}
