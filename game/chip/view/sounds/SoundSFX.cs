/*
 * Turns an SFXIndex into a clip and plays it at one common volume. Play starts a sound without a
 * limit, PlayCap starts one that is limited in number, and PlayCapDelay waits before it does what
 * PlayCap does. They all find their clip through Find, which is where the silence of offTheSFX
 * takes hold. That switch is static and shared by everyone who plays sounds here. It stops new
 * sounds from starting, but does not end a voice that is already heard.
 */
using System.Collections;
using static Velvet.ChipCore.SFXIndex;

namespace Velvet.ChipCore;

/// <summary>Plays the sounds of the chip board.</summary>
public static class SoundSFX
{
    /// <summary>Many are heard at once, over the music.</summary>
    private const float Volume = 0.7f;

    /// <summary>
    /// Several indices may share a clip: GameBoardRotate, GameBoardMove and RibbonRoll all play
    /// "roll". Where PlayCap counts by the clip's name, such sounds use up one limit together; a
    /// cappedId of their own keeps them apart. An index written twice here would raise no error, as
    /// the later entry replaces the earlier one. An index that is left out is simply silent.
    /// </summary>
    [Names<SoundClip>]
    private static readonly Dictionary<SFXIndex, string> Clips = new()
    {
        [Combo_1] = "vx_sfx_block_combo_1",
        [Combo_2] = "vx_sfx_block_combo_2",
        [Combo_3] = "vx_sfx_block_combo_3",
        [Combo_4] = "vx_sfx_block_combo_4",
        [Combo_5] = "vx_sfx_block_combo_5",
        [Combo_6] = "vx_sfx_block_combo_6",
        [Combo_7] = "vx_sfx_block_combo_7",
        [Combo_8] = "vx_sfx_block_combo_8",
        [Combo_9] = "LW_ingame_sfx_combo_09",
        [Combo_10] = "LW_ingame_sfx_combo_10",
        [Shuffle] = "LW_ingame_sfx_shuffle",
        [SlidePopupShow] = "LW_ingame_sfx_slide_in",
        [SlidePopupHide] = "LW_ingame_sfx_slide_out",
        [ZoomPopupShow] = "LW_ingame_sfx_zoom_in",
        [ZoomPopupHide] = "LW_ingame_sfx_zoom_out",
        [GameClearPopupStar1] = "LW_ingame_sfx_Star_1",
        [GameClearPopupStar2] = "LW_ingame_sfx_Star_2",
        [GameClearPopupStar3] = "LW_ingame_sfx_Star_3",
        [GameClearPopupScoreCountEnd] = "LW_ingame_sfx_count_end",
        [GameClearPopupScoreCountLoop] = "LW_ingame_sfx_count_loop",
        [BlockRemove] = "LW_ingame_sfx_block_clear",
        [BlockDrop] = "LW_ingame_sfx_block_move",
        [BlockMismatch] = "LW_ingame_sfx_block_missmatch",
        [SweetFestivalFireworks] = "LW_ingame_sfx_SF",
        [GameFailPopup] = "LW_ingame_bgm_gameover",
        [GameItemButtonClickHammer] = "LW_ingame_item_mh",
        [GameItemButtonClickCandyBomb] = "LW_ingame_item_cb",
        [GameItemUseHammer] = "LW_ingame_item_hammer",
        [GameItemUseCandyBomb] = "LW_ingame_item_cb_used",
        [RescueBlockRemove] = "LW_ingame_obj_ginger_S",
        [GingerManRemove] = "LW_ingame_obj_ginger_L",
        [Fusion] = "LW_ingame_sfx_fusion",
        [HVBombRemoveRand1of2] = "LW_ingame_sfx_14_1",
        [HVBombRemoveRand2of2] = "LW_ingame_sfx_14_2",
        [RainbowBombDamagedBlock] = "LW_ingame_sfx_15_boom",
        [RainbowBombThrowEffect] = "LW_ingame_sfx_15_firework",
        [RainbowBombEnd] = "LW_ingame_sfx_15_end",
        [RainbowBombLoop] = "LW_ingame_sfx_15_loop",
        [RainbowBombStart] = "LW_ingame_sfx_15_start",
        [CandyBombStart] = "LW_ingame_sfx_22_start",
        [CandyBombRemove] = "LW_ingame_sfx_22_end",
        [CandyBombRollingLoop] = "LW_ingame_sfx_22_loop",
        [CandyBombCandyBombMixRollingEnd] = "LW_ingame_sfx_2222_end",
        [CandyBombCandyBombMixRollingLoop] = "LW_ingame_sfx_2222_loop",
        [SimpleBombRemove] = "LW_ingame_sfx_33",
        [SimpleSimpleBombMix] = "LW_ingame_sfx_3333",
        [HVBombSimpleBombMix] = "LW_ingame_sfx_4133",
        [HVBombMix] = "LW_ingame_sfx_4141",
        [RainbowRainbowBombMix] = "LW_ingame_sfx_5151",
        [ClickBlock] = "LW_ingame_sfx_click",
        [BlockSwap] = "LW_ingame_sfx_move",
        [Collect] = "LW_ingame_sfx_collect",
        [CollectFly] = "LW_ingame_obj_mission_fly",
        [CollectGet] = "LW_ingame_obj_mission_get",
        [ChocolateJailRemove] = "LW_ingame_obj_chocolet",
        [CrackerRemove] = "LW_ingame_obj_cracker",
        [JellyMake] = "LW_ingame_obj_jelly",
        [DigBlock] = "LW_ingame_obj_diggingblock_s",
        [DigLastBlock] = "LW_ingame_obj_diggingblock",
        [Dig5Move] = "LW_ingame_sfx_5move",
        [DigLine] = "LW_ingame_sfx_exblock",
        [SweetFestivalStart] = "LW_ingame_bgm_SF",
        [SweetFestivalLoop] = "LW_ingame_bgm_SF_loop",
        [SweetFestivalEnd] = "LW_ingame_bgm_SF_end",
        [GameStartGoalTargetNormal] = "LW_ingame_bgm_mode_FE",
        [GameStartGoalTargetLanternway] = "LW_ingame_bgm_mode_FE",
        [GameStartGoalTargetBringDown] = "LW_ingame_bgm_mode_FE",
        [GameStartGoalTargetGingerman] = "LW_ingame_bgm_mode_FE",
        [GameStartGoalTargetVS] = "LW_ingame_bgm_mode_FE",
        [GameStartGoalTargetBonus] = "LW_ingame_bgm_mode_FE",
        [GameStartGoalTargetJelly] = "LW_ingame_bgm_mode_FE",
        [GameStartGoalTargetDigging] = "LW_ingame_bgm_mode_FE",
        [ButtonClick] = "LW_lobby_sfx_click",
        [PopupHideAfterClick] = "LW_lobby_sfx_popup_close",
        [GetCoinStart] = "LW_ingame_buy_coin_start",
        [GetCoinEnd] = "LW_ingame_buy_coin_end",
        [BuyBooster] = "LW_ingame_buy_item",
        [IncreaseBooster] = "LW_ingame_sfx_5move_Fin",
        [PopupOpenEffectHigh] = "LW_lobby_sfx_popup_high",
        [PopupOpenEffectMid] = "LW_lobby_sfx_popup_mid",
        [PopupOpenEffectLow] = "LW_lobby_sfx_popup_low",
        [PopupOpenEffectSlide] = "LW_lobby_sfx_popup_slide",
        [DailyBonusGet] = "LW_Lobby_sfx_dailybonus_get",

        [MakeDailyRewardBuffItem] = "spell",
        [GameBoardRotate] = "roll",
        [GameBoardMove] = "roll",
        [CrowMove] = "flap",
        [ChameleonChangeColor] = "dress_change",
        [ClothButtonBreak] = "cloth_off",
        [ClothButtonBreakFinal] = "cloth_off",
        [CrowBoomBlock] = "spell",
        [CrowFly] = "flap",
        [CrowFlyShort] = "flap",
        [CrowHit] = "caw",
        [GreenSlimeMake] = "slime_pop",
        [GreenSlimeParentBreed] = "slime_grow",
        [GreenSlimeParentHit] = "slime_hit",
        [GreenSlimeParentStun] = "sigh",
        [GreenSlimeRemove] = "slime_pop",
        [JamDrop] = "jam_drop",
        [JamFilling] = "jam_fill",
        [JamThrowing] = "jam_throw",
        [PastryBagAction] = "squirt",
        [PastryBagChocolateJailCreate] = "chocolate",
        [PastryBagStun] = "sigh",
        [PocketballGoalIn] = "hole_in",
        [PocketballReachedTarget] = "gem",
        [RibbonCut] = "snip",
        [RibbonRoll] = "roll",
        [YarnBreak] = "zip",
    };

    /// <summary>
    /// Static state outlives a reset of the world, so a board left silent would stay so in the next
    /// one. The constructor runs before the first use of any static member, so the reset is
    /// registered before the switch can be turned on.
    /// </summary>
    static SoundSFX() => World.OnReset(static () => offTheSFX = false);

    /// <summary>The board is silent, from the end of the last show until the party is over. Everything else is heard.</summary>
    public static bool offTheSFX { get; set; }

    /// <summary>None for a sound without a clip.</summary>
    public static Voice? Play(SFXIndex index, bool loop, float delay) => Find(index) is { } clip ? Sounds.Play(clip, Volume, loop: loop, delay: delay) : null;

    /// <summary>Plays, unless the same sound is heard often enough already. It is counted by the name of a limit, or by that of its clip.</summary>
    public static Voice? PlayCap(SFXIndex index, string cappedId = "") => Find(index) is { } clip ? Sounds.PlayLimited(clip, cappedId, Volume) : null;

    /// <summary>
    /// The wait runs as a routine of the given component. Nothing is returned, so the caller gets
    /// no Voice with which to stop the sound later.
    /// </summary>
    public static void PlayCapDelay(Component behaviour, float delay, SFXIndex index, string cappedId = "") =>
        behaviour.StartRoutine(PlayLater(delay, index, cappedId));

    /// <summary>
    /// Null means either that the board is silent or that the index has no clip; callers can't tell
    /// which, and play nothing in both cases. The lookup gives null for an unknown index instead of
    /// throwing.
    /// </summary>
    private static string? Find(SFXIndex index) => offTheSFX ? null : Clips.GetValueOrDefault(index);

    /// <summary>
    /// Carries only the index through the wait, not the clip, so that the lookup happens at the
    /// end.
    /// </summary>
    private static IEnumerator PlayLater(float delay, SFXIndex index, string cappedId)
    {
        // The silence is judged after this wait. With a delay of 0.5 seconds and offTheSFX set
        // after 0.2, nothing is heard; if it is cleared by then, the sound is heard although the
        // board was silent at the call. Play differs: it looks at the switch at once and hands the
        // delay on to Sounds.
        yield return Wait.Seconds(delay);
        // The limit is also applied now, against what is heard at this moment and not at the time
        // of the request. The Voice, or null, is dropped.
        PlayCap(index, cappedId);
    }
}
