/*
 * Turns moments of the game into clip names and hands them to PlaySound, which finds the clip and
 * plays it once. Names are mostly fixed; some are built from a number, chosen by a condition or
 * looked up in Combos. The methods keep no state of their own and need no order of calls.
 * PlaySound does the checking for them: it stays silent while the player wants no sounds, and when
 * the same clip started no more than 0.1 seconds ago. Moments that share a clip therefore share
 * that pause too.
 */
namespace Velvet.Ui;

/// <summary>What single moments of the game sound like.</summary>
public sealed partial class SoundManager_N
{
    /// <summary>
    /// Shared by all the button methods, so a press and a release within 0.1 seconds are heard
    /// once, because PlaySound counts the pause by clip and not by method.
    /// </summary>
    private const string Press = "UI_Button_Regular";
    /// <summary>
    /// Caps the number in the clip name of ElimElement, which is one less than the count: 2 gives
    /// "Match 1 Ver 2", 10 gives "Match 9 Ver 2", and 25 still gives "Match 9 Ver 2". A count of 1
    /// or less takes the base clip. Raising the cap needs clips with the higher numbers.
    /// </summary>
    private const int HighestMatch = 9;

    /// <summary>The praise for a long combo, by the look of the words that are shown with it.</summary>
    [Names<SoundClip>]
    private static readonly Dictionary<string, string> Combos = new()
    {
        ["small_1"] = "VO-Fantastic",
        ["small_2"] = "VO-Excellent",
        ["small_3"] = "VO-Fancy",
        ["small_4"] = "VO-Great Job",
        ["small_5"] = "VO-Smashing",
        ["middle_1"] = "VO-Outstanding",
        ["middle_2"] = "VO-Brilliant",
        ["middle_3"] = "VO-Magnificent",
        ["middle_4"] = "VO-Sensational",
        ["big_1"] = "VO-Luxurious",
        ["big_2"] = "VO-Gorgeous",
    };

    public void ButtonOn() => PlaySound(Press);
    public void ButtonOff() => PlaySound(Press);
    public void SetButtonOn() => PlaySound(Press);
    public void SetButtonOff() => PlaySound(Press);
    public void ToggleButtonOn() => PlaySound(Press);
    public void PropButtonSelect() => PlaySound(Press);
    public void MapLevelButtonOn() => PlaySound(Press);
    /// <summary>
    /// The number becomes the end of the clip name, so 2 asks for "UI_Popup_Open_2". A new type
    /// needs an opening and a closing clip with its number.
    /// </summary>
    public void WindowOpen(int type) => PlaySound("UI_Popup_Open_" + type);
    public void WindowClose(int type) => PlaySound("UI_Popup_Close_" + type);
    /// <summary>
    /// The caller brings the whole name; the sound setting and the pause between repeats still
    /// apply.
    /// </summary>
    public void PlayAnimStateSoundEffect([Names<SoundClip>] string sound) => PlaySound(sound);

    public void ChangeItem() => PlaySound("SFX_ITEM_CHANGE");
    /// <summary>
    /// The ending is drawn anew at each call, so repeated confirmations can sound different. Each
    /// number that the draw can return needs its clip.
    /// </summary>
    public void ConfirmItem() => PlaySound("SFX_ITEM_CONFIRM_" + RandomSource.Range(1, 3));
    public void ClaimedReawrd() => PlaySound("SFX_ClaimedReward");
    public void PurchasedSuccessful() => PlaySound("SFX_Purchased");
    public void PlaySFXWheelWin() => PlaySound("SFX_WheelWin");
    public void TakePhoto() => PlaySound("SFX_TAKE_PHOTO");
    public void CompletedDressup() => PlaySound("SFX_CONGRATULATIONS");
    public void YouDidIt() => PlaySound("VO-You did it");
    public void GainCoins() => PlaySound("Economy_Coins_Gain");
    public void SpendCoins() => PlaySound("Economy_Coins_Spend");
    public void GainLife() => PlaySound("Gain Life Ver 1");
    public void GainStar() => PlaySound("Economy_Stars_Gain");
    public void SpendStar() => PlaySound("Economy_Stars_Spend");
    public void Hammering() => PlaySound("Hammering Ver 1");
    public void WallPaperTransition() => PlaySound("VFX_WallpaperTransition");
    public void OpenGiftBox() => PlaySound("VFX_OpenGiftBox");
    /// <summary>
    /// Has the same clip as OpenGiftBox, so a chest and a box opened within 0.1 seconds make one
    /// sound.
    /// </summary>
    public void OpenDailyChest() => PlaySound("VFX_OpenGiftBox");
    /// <summary>
    /// The delay runs as an action on the manager's owner, and then PlaySound is entered again with
    /// a delay of 0. The sound setting is thus read twice, now and after 1.45 seconds, while the
    /// pause between repeats is checked only at the end.
    /// </summary>
    public void PlayIceCreanDrop() => PlaySound("Assets/Art/AbResources/DailyEventFoodTruck/Ice_Cream_Drop_SFX", delay: 1.45f);
    public void PlayIceCreanRewardFlyIn() => PlaySound("Assets/Art/AbResources/DailyEventFoodTruck/Reward_Fly_In");

    public void Shuffle() => PlaySound("Gameplay_Shuffle");
    public void SwapFail() => PlaySound("Swap Pieces Fail Ver 1");
    public void MoveHit() => PlaySound("Match_Settle");

    /// <summary>The more pieces have gone in a row, the higher, up to the last step of the scale.</summary>
    public void ElimElement(int count) => PlaySound(count <= 1 ? "Match Base Ver 1" : $"Match {Math.Min(count - 1, HighestMatch)} Ver 2");

    /// <summary>
    /// The name has to equal a key of Combos exactly, including case, and must not be null, which
    /// the dictionary refuses with an exception.
    /// </summary>
    public void Combo(string animSkinName)
    {
        // A skin without praise is passed over silently, where the indexer would throw: "middle_2"
        // plays "VO-Brilliant", an unlisted name plays nothing.
        if (Combos.TryGetValue(animSkinName, out var praise)) PlaySound(praise);
    }

    /// <summary>
    /// Striped, square and cross bombs share this clip, so several made in the same instant are
    /// heard as one. The color bomb has its own and can sound along with them.
    /// </summary>
    public void CreateStripedBomb() => PlaySound("Powerup_Create");
    public void CreateSquareBomb() => PlaySound("Powerup_Create");
    public void CreateCrossBomb() => PlaySound("Powerup_Create");
    public void CreateColorBomb() => PlaySound("Powerup_Create_Rainbow");
    public void StripedBombExplode() => PlaySound("Powerup_LineBlaster");
    public void SquareBombExplode() => PlaySound("Powerup_SmallBomb");
    public void CrossBombExplode() => PlaySound("Powerup_Combo_CrossBlast");
    public void LargeBombExplode() => PlaySound("Powerup_LargeBomb");
    public void ExtraLargeBombExplode() => PlaySound("Powerup_ExtraLargeBomb");
    public void LargePlusLargeCombo() => PlaySound("Powerup_ExtraLargeBomb");
    public void LargePlusSmallCombo() => PlaySound("L and T Plus Match 4 Bomb Ver 1");
    public void LinePlusSmallCombo() => PlaySound("Match 4 Line Plus Match 4 Bomb");
    public void SquareStripedBombExplode() => PlaySound("Powerup_Combo_WideCrossBlast");
    public void ColorBombExplode() => PlaySound("Rainbow Plus Match Anything");
    public void ColorColorBombExplode() => PlaySound("Powerup_DoubleRainbow");

    /// <summary>
    /// Steps are told apart by exact text. Any other step, null included, makes no sound, so a
    /// renamed step falls silent without an error.
    /// </summary>
    public void RainbowBombBoomStep(string step)
    {
        if (step == "Combine") PlaySound("Powerup_Rainbow_ColorTransformation");
        else if (step == "StartTrail") PlaySound("Powerup_Rainbow_Lines");
        else if (step == "StartEliminate") PlaySound("Powerup_Rainbow_Explosion");
    }

    public void SprawlCotton() => PlaySound("Obstacle_Soap_Spread");
    public void ElimCotton() => PlaySound("Obstacle_Soap_Clear");
    public void ElimBook() => PlaySound("Obstacle_Book_Decrease");
    public void ElimMiceBox() => PlaySound("Obstacle_Frame_Decrease");
    public void ElimTeaCup() => PlaySound("Obstacle_Teacup_Clear");
    public void BreakPretzel() => PlaySound("Obstacle_Rope_Decrease");
    public void MirrorTransform() => PlaySound("Obstacle_Mirror_Transform");
    public void CrushIceLayer() => PlaySound("Obstacle_Glass_Decrease");
    public void ElimAntiqueBox() => PlaySound("Obstacle_Box_Decrease");
    public void ElimAddStep() => PlaySound("Obstacle_ExtraMove_Clear");
    /// <summary>
    /// Only exactly 0 counts as cleared; every other value, a negative one too, gives the crack.
    /// </summary>
    public void StoneElim(int hp) => PlaySound(hp == 0 ? "Stone_Clear_Ver_1_Nrm" : "Stone_Crack_Ver_1_Nrm");
    public void BalloonFlyAway() => PlaySound("Balloon_Fly_Away_Ver_1_Nrm");
    public void ElimButton() => PlaySound("Button_And_String_Decrease_Ver_1_Nrm");
    public void HarpElim() => PlaySound("Harp_Match_Adjacent_Ver_1_Nrm");
    public void BucketSprayOut() => PlaySound("Purple_Box_Spray_Out_Ver_1_Nrm");
    public void MusicExit() => PlaySound("Chandelier_Drop");

    public void TargetCompleted() => PlaySound("Target_Complete");
    /// <summary>
    /// Pieces collected less than 0.1 seconds apart do not each get a sound: of three at 0, 0.05
    /// and 0.15 seconds, the first and the third are heard.
    /// </summary>
    public void CollectElement() => PlaySound("Target_Collect");
    public void CollectMouse() => PlaySound("Mouse Collect Ver 1");
    public void CollectBear() => PlaySound("Bear Collect Ver 1");
    public void UsePropSpoon() => PlaySound("Gameplay_SpoonHit");
    public void AddFiveStep() => PlaySound("Gameplay_AddMoves");
    public void PlaySoundCurtains() => PlaySound("Curtain_SFX_Ver", delay: 0.1f);
    public void PlaySoundRedCarpet() => PlaySound("Carpet_Unroll_Ver");
}
