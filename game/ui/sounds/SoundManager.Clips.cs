namespace gemRound;

public sealed partial class SoundManager
{
    /// <summary>All clips of the board: music first.</summary>
    [Names<SoundClip>]
    private static readonly string[] ListSound =
    [
        "play_bgm1", "play_bgm2", "clear_bgm", "bakery",
        "4m", "5m", "6m", "5move_reminder", "bear_destroy", "bear_goal", "bear_jump", "bigJewel_destroy1", "bigJewel_destroy2", "bigshot",
        "bigshot_ready", "blockchange", "bomb", "bomb2", "bomb_in", "bomb_on", "bonus_time", "butterfly_ready", "button_click", "buy",
        "cage_destroy", "clear", "ClearJewel", "coin", "coinbox_destroy", "combo1", "combo2", "combo3", "combo4", "compose_amazing",
        "compose_fantastic", "compose_follow me", "compose_perfect", "cre_candy2", "defense_destroy", "defense_destroy2", "hiscore",
        "holycup_destroy", "ice_crush", "icecream_grows", "icecream_removed", "jellymon_eat", "jellymon_jump", "lightning", "line", "line_ready",
        "magicbook_color_change", "mcolor", "move_make", "object_down", "owl", "plus", "popup", "rainbow_rainbow", "shuffle", "slate_find",
        "spiral_destroy", "star1", "star2", "star3", "timebomb_destroy", "timebomb_explode", "timebomb_ticking", "tm", "w_crush",
    ];
}
