/*
 * Gathers the tuning values of the levels as compile-time constants, beside a single setting that
 * can change while the game runs. That setting, HINT_INTERVAL, starts at 5, is overwritten by
 * LevelSetConfig.InitValue when its table has a "hintInterval" row, and goes back to 5 when the
 * world is reset. It is static, so the whole process shares one value whatever becomes of the
 * GameConfig instance. The constants can't be reached by a table: changing one means building
 * again.
 */
namespace Velvet.Players;

/// <summary>What the levels of the home map are tuned by. Times are seconds, speeds cells a second.</summary>
public sealed partial class GameConfig
{
    /// <summary>
    /// The initializer of HINT_INTERVAL runs before this body, so the 5 here and the 5 there must
    /// be kept equal, or a reset would give another value than a fresh start. The handler is
    /// registered once, when the class is first used through an instance or a static member that
    /// isn't constant; reading a constant doesn't trigger it.
    /// </summary>
    static GameConfig() => World.OnReset(static () => HINT_INTERVAL = 5);

    /// <summary>Seconds until a swap is hinted at.</summary>
    public static float HINT_INTERVAL { get; set; } = 5;

    /// <summary>Seconds until the way of falling pieces is shown again.</summary>
    public const float DIR_INTERVAL = 20;

    /// <summary>Which bombs can be made: squares of four, and those that dye others.</summary>
    public const bool MATCH_FOURSQUARE = true;
    /// <summary>
    /// A branch on this constant is settled when the code is compiled, so no table or running code
    /// can turn it on.
    /// </summary>
    public const bool MATCH_DYE_BOMB = false;

    /// <summary>The kind of square bombs: 0 has no colour.</summary>
    public const int ZEL_TYPE = 0;

    public const float MAP_EDITORHOLD_BASE = 0.2f;
    public const float MAP_EDITORHOLD_THRESHOLD = 0.5f;
    public const int WINDOW_BG_PER_LEVEL = 15;
    public const int WINDOW_BG_COUNT = 8;
    public const int FLYMOB_ROUND_MAX_FILL_NUM = 2;
    public const int HONEYJAR_HONEY_COUNT = 9;
    public const float COMPLEX_BORN_TIME = 0.3f;
    public const float HONEYJAR_EXPLODE_SPEED = 8;
    /// <summary>
    /// At 19 cells a second one cell takes about 0.053 seconds.
    /// </summary>
    public const float STRIPED_EXPLODE_SPEED = 19;
    public const float STRIPED_EXPLODE_TIME = 0.4f;
    public const float SQUARE_STRIP_EXPLODE_DELAY = 0.2f;
    public const float COLOR_COLOR_EXPLODE_DELAY = 2.7f;
    public const float COLOR_COLOR_EXPLODE_DELAY_MAGIC_MIRROR = 0.6f;
    public const float COLOR_COLOR_EXPLODE_SPEED = 12;
    public const float COLOR_COLOR_EXPLODE_TIME = 1.2f;
    public const float SQUARE_2ND_EXPLODE_DELAY = 0.3f;
    public const float VISIT_WAIT_SERVER_TIME_LENGTH = 7;
    /// <summary>
    /// The size of each set that SkinGroupItem builds: its recursion stops at exactly this many
    /// numbers, so a shorter list gives no set at all. SkinConfig.AddGroup tests for "1 or 2"
    /// numbers with literals that fit only a size of 3, so change both together.
    /// </summary>
    public const int SKINGROUP_INIT_COUNT = 3;
    public const int PARTICLE_ZOREDER = -10;
    public const int DEFAULT_MAX_VISIBLE_ROWS = 9;
    public const int DEFAULT_MAX_VISIBLE_COLS = 12;
    public const float SWAP_TIME = 0.167f;
    public const float SWAP_SCALE = 1.3f;
    public const float COMPLEX_GATHER_TIME = 0.1f;
    public const float ELIMINATE_TIME = 0.334f;
    public const float GIFT_ELIMINATE_TIME = 0;
    public const float COMPLEX_COMBIN_TIME = 0.7f;
    public const float COLOR_PROP_DELAY_TIME = 1.55f;
    public const float COMPLEX_SQUAREMATCH_TIME = 0.18f;
    public const float SQUARE_EXPLODE_RECV_DELAY = 0.5f;
    public const float FLYMOB_RECV_DELAY = 0.35f;
    public const float MICEBOX_RECV_DELAY = 0.5f;
    public const float ANTIQUEBOX_RECV_DELAY = 0.35f;
    public const float FIREWORK_RECV_DELAY = 1.25f;
    public const float GIFT_GATHER_TIME = 0.15f;
    public const float SQUARE_STRIP_DELAY = 0.2f;
    public const float SPRAWL_JAM_INTERVAL = 0.1f;
    public const float STRIPED_EXPLODE_INTERVAL = 0.05f;
    /// <summary>
    /// The f matters: 1 / 60 would be a division of integers and give 0, while this is about 0.0167
    /// seconds.
    /// </summary>
    public const float SQUARE_EXPLODE_TIME = 1f / 60;
    public const float SQUARE_STRIP_EXPLODE_TIME = 1f / 60;
    public const float BIG_SQUARE_EXPLODE_TIME = 1f / 60;
    public const float COLOR_WITH_COLOR_INTERVAL = 0.03f;
    public const float COLOR_TRIGGER_INTERVAL = 0.2f;
    public const float COLOR_START_TRAIL_INTERVAL = 0.05f;
    public const float JAMMING_TIME_MAX_TRIGGER_INTERVAL = 0.7f;
    public const float JAMMING_TIME_MIN_TRIGGER_INTERVAL = 0.1f;
    public const float COLOR_TRAIL_FLY_TIME = 0.2f;
    public const float COLOR_EXPLODE_TIME = 0.2f;
    public const float COLOR_DELAY_TIME = 0.6f;
    public const float JAMMING_TIME_DURATION = 2.1f;
    public const float DYE_TRIGGER_INTERVAL = 0.05f;
    public const float DYE_BUBBLE_SPLASH_TIME = 0.5f;
    public const float DYE_EXPLODE_TIME = 0.2f;
    public const float DYE_DELAY_TIME = 0.1f;
    public const float FORM_BOMB_TIME = 0.167f;
    public const float MOVE_SPEED = 3.3f;
    public const float MOVE_SPEED_MAX = 18;
    /// <summary>
    /// Going from 3.3 to 18 at this rate takes (18 - 3.3) / 28 = 0.525 seconds; at the 8 of the
    /// next line it takes about 1.84.
    /// </summary>
    public const float MOVE_ACCELERATION = 28;
    public const float MOVE_ACCELERATION_OUT_OF_VIEW = 8;
    public const float BUBBLE_MOVE_SPEED = 4;
    public const float ANIM_BUBBLE_MOVE_TIME = 0.467f;
    public const float CONVEYOR_MOVE_SPEED = 6;
    public const float MOVE_END_CHECK_DELAY = 1f / 12;
    public const float ITEM_FLY_TO_TARGET = 0.8f;
    public const float PROP_SPOON_TIME = 1.3f;
    public const float PROP_CROSS_TIME = 0.8f;
    public const float PROP_COLOR_TIME = 0.4f;
    public const float PROP_ADD_5_MOVES = 0.1f;
    public const float BOMB_SQUARE_SECOND_DELAY = 0.3f;
    public const bool MATCH_TRIGGER_SIDEELIM = true;
    public const bool EXPLOSION_TRIGGER_SIDEELIM = true;
    public const bool DESTRUCT_TRIGGER_SIDEELIM = false;
    public const bool SPOON_TRIGGER_SIDEELIM = true;
    public const bool CRUSH_WHEN_ELIMINATED = true;
    public const bool CRUSH_WHEN_SIDEELIMED = false;
    public const int OpenedMapZone = 2;
    public const int CrossBombArea = 2;
    public const int AVATAR_COUNT = 15;
}
