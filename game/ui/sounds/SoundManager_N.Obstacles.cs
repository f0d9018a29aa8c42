/*
 * Maps the states of board obstacles to clips by position: the value of an enum member is the
 * index into the array of the same obstacle. The play methods cast the state, read the name and
 * pass it to PlaySound, which applies the sound setting, the delay and the pause between repeats.
 * An array and its enum must therefore change together. A member added without a clip throws when
 * it is played, and a changed order plays the wrong sound without any error.
 */
namespace Velvet.Ui;

/// <summary>Things on a board that sound different from state to state: each has a list of sounds in the order of its states.</summary>
public sealed partial class SoundManager_N
{
    /// <summary>Tiles are heard through what happens around them.</summary>
    private const float TileVolume = 1.5f;

    [Names<SoundClip>] private static readonly string[] Fireworks = ["Firework_Explode_1_Ver_1", "Firework_Explode_2_Ver_1", "Firework_Explode_3_Ver_1"];
    /// <summary>
    /// Two clips serve three candles: the first entry is for the first or second candle, the next
    /// for the third, and the last for Fire.
    /// </summary>
    [Names<SoundClip>] private static readonly string[] Candelabras = ["Candelabra_Lit_1_Ver_1", "Candelabra_Lit_2_Ver_1", "Candelabra_Ver_1"];
    [Names<SoundClip>]
    private static readonly string[] Clocks =
    [
        "Alarm_Clock_Countdown_Ver_1",
        "Alarm_Clock_Extra_Moves_Ver_1",
        "Alarm_Clock_Match_Ver_1",
        "Alarm_Clock_TimeUp_Ver_1",
    ];
    [Names<SoundClip>] private static readonly string[] Umbrellas = ["Umbrella_Select_Ver_1", "Umbrella_Match_Ver_1", "Umbrella_Explosion_Ver_1"];
    [Names<SoundClip>] private static readonly string[] Tiles = ["Tile_Collect_Ver_2"];
    [Names<SoundClip>] private static readonly string[] Tables = ["Tables_Match_Ver_1", "Tables_Collected_Ver_1"];
    [Names<SoundClip>] private static readonly string[] Lamps = ["Lamp_Turn_On_Ver_1", "Lamp_Clear_Ver_1"];
    /// <summary>
    /// Closing comes before opening here, as in CuckooSoundType: Close is 0, Open is 1, Clear is 2.
    /// </summary>
    [Names<SoundClip>] private static readonly string[] Cuckoos = ["Cuckoo_Close_SFX_Ver_1", "Cuckoo_Open_SFX_Ver_1", "Cuckoo_Clear_SFX_Ver_1"];
    /// <summary>
    /// The middle entry, the key hitting the door, is what ClearLock plays.
    /// </summary>
    [Names<SoundClip>] private static readonly string[] Doors = ["Key_Clear_Ver_1", "Key_Hit_Door_Ver_1", "Door_Open_Ver_2"];
    [Names<SoundClip>] private static readonly string[] Statues = ["Statue_Clear_Ver_3", "Statue_Decrease_Ver_1"];
    /// <summary>
    /// Ring has the value 1 and so plays the tap clip.
    /// </summary>
    [Names<SoundClip>] private static readonly string[] Telephones = ["Telephone_Clear_Ver_2", "Telephone_Tap_Ver_1"];
    [Names<SoundClip>] private static readonly string[] Lawnmowers = ["Vacuum_Charging", "Vacuum_Trigger"];
    /// <summary>
    /// The first entry is also read by toyTrainForwardName with a fixed 0, so it has to stay the
    /// running sound even if the enum is reordered.
    /// </summary>
    [Names<SoundClip>] private static readonly string[] ToyTrains = ["Train_Forward", "Toy_Train_Arrive"];

    /// <summary>
    /// The members carry no explicit values and count from 0, which is what the casts below rely
    /// on. Explicit numbers or a member put in the middle would shift the lookup; here Explore3 is
    /// 2 and reads the third clip.
    /// </summary>
    public enum FireworkSoundType { Explore1, Explore2, Explore3 }
    public enum CandelabraSoundType { LitFirstOrSecondCandle, LitThirdCandle, Fire }
    public enum ClockSoundType { Countdown, ExtraMoves, Match, TimeUp }
    public enum UmbrellaSoundType { Celected, Match, Explosion }
    public enum TileSoundType { Collect }
    public enum TableSoundType { Match, Collected }
    public enum LampSoundType { TurnOn, ClearAndCollect }
    public enum CuckooSoundType { Close, Open, Clear }
    public enum DoorAndKeySoundType { ClearKey, ClearLock, OpenDoor }
    public enum StatueSoundType { Clear, Decrease }
    public enum TelephoneSoundType { Clear, Ring }
    public enum LawnmowerSoundType { Chargging, Trigger }
    public enum ToyTrainSoundType { Forward, Collect }

    /// <summary>For the train's own source, which plays it as long as the train runs.</summary>
    public static string toyTrainForwardName => ToyTrains[0];

    /// <summary>
    /// Takes no delay, as for candelabras, clocks and statues: the sound starts within the call or
    /// not at all.
    /// </summary>
    public void PlayFireworkSound(FireworkSoundType type) => PlaySound(Fireworks[(int)type]);
    public void PlayCandelabraSound(CandelabraSoundType type) => PlaySound(Candelabras[(int)type]);
    public void PlayClockSound(ClockSoundType type) => PlaySound(Clocks[(int)type]);
    public void PlaySoundStatue(StatueSoundType type) => PlaySound(Statues[(int)type]);
    /// <summary>
    /// A delay of 0 or less plays at once. With a longer one the name is already looked up now, and
    /// only the start of the clip waits.
    /// </summary>
    public void PlayUmbrellaSound(UmbrellaSoundType type, float delay = 0) => PlaySound(Umbrellas[(int)type], delay);
    /// <summary>
    /// The one obstacle with a volume of its own. The scale is handed on through a delay, so late
    /// tiles are as loud as immediate ones.
    /// </summary>
    public void PlayTileSound(TileSoundType type, float delay = 0) => PlaySound(Tiles[(int)type], delay, TileVolume);
    public void PlayTableSound(TableSoundType type, float delay = 0) => PlaySound(Tables[(int)type], delay);
    public void PlayLampSound(LampSoundType type, float delay = 0) => PlaySound(Lamps[(int)type], delay);
    public void PlaySoundCuckoo(CuckooSoundType type, float delay = 0) => PlaySound(Cuckoos[(int)type], delay);
    public void PlaySoundDoorAndKey(DoorAndKeySoundType type, float delay = 0) => PlaySound(Doors[(int)type], delay);
    public void PlaySoundTelephone(TelephoneSoundType type, float delay = 0) => PlaySound(Telephones[(int)type], delay);
    public void PlaySoundLanwmower(LawnmowerSoundType type, float delay = 0) => PlaySound(Lawnmowers[(int)type], delay);
    /// <summary>
    /// Forward plays the clip once through the shared source; a sound that lasts as long as the
    /// train runs comes from toyTrainForwardName instead.
    /// </summary>
    public void PlaySoundToyTrain(ToyTrainSoundType type, float delay = 0) => PlaySound(ToyTrains[(int)type], delay);
}
