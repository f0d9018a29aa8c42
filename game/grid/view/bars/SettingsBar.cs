/*
 * Runs the gear and the drawer of a level. The gear, the back key, the overlay, the two lower
 * buttons and OnLevelWin all go through the private Show, which alone changes IsOpen and moves the
 * drawer. New builds the scene object, OnCreate makes the bar Current, and OnFirstFrame hides
 * drawer and overlay to match IsOpen, which starts false. Whether music and sounds are on is kept
 * by AudioSettingInterface and read again whenever their icons are drawn.
 */
using Popup;
using static VelvetEngine.RectTransform;

namespace Velvet.GridCore;

/// <summary>The gear at the upper corner of a level; its drawer has music, sounds, all settings and the way out.</summary>
public sealed class SettingsBar : Component
{
    private const float Step = 122;
    private const float SlideTime = 0.25f;

    private readonly PushButton gear = new("Gear", ButtonLook.Small(Tint.Pink) with { IconShare = 0.68f }, new RectTransform().Fill())
    {
        Icon = "icons/gear",
        Sound = "",
    };
    /// <summary>
    /// Four button steps of 122 and 76 more make it 564 high; another button needs another step.
    /// </summary>
    private readonly RectTransform drawer = Pinned(Alignment.UpperCenter, 0, -56, 124, 4 * Step + 76);
    private readonly PushButton music, sounds, exit;
    private readonly SceneObject overlay;

    private SettingsBar()
    {
        music = NewButton("Music", 0, OnMusic);
        sounds = NewButton("Sounds", 1, OnSound);
        exit = NewButton("Leave", 3, OnBtExitClick);
        exit.Icon = "icons/house";
        var all = NewButton("Settings", 2, OnBtSettingClick);
        all.Icon = "icons/toolbox";
        gear.Clicked.Add(() => SwitchActiveState(playSound: true));
        // Active while the drawer is open, and large enough that a touch beside the drawer closes
        // it.
        overlay = new("Overlay", At(0, 0, 6000, 6000))
        {
            new Hitbox(),
            new SwipeButton { Clicked = { OnTouchOverlay } },
        };
        Drawer = new("Drawer", drawer) { new Image { Sprite = Resources.Picture("kit/drawer") }, music, sounds, all, exit };
    }

    static SettingsBar() => World.OnReset(static () => Current = null);

    public static SettingsBar? Current { get; private set; }

    public bool IsOpen { get; private set; }

    private SceneObject Drawer { get; }

    public static SceneObject New(string name, RectTransform place)
    {
        var bar = new SettingsBar();
        return new(name, place) { bar, bar.overlay, bar.Drawer, bar.gear };
    }

    /// <summary>Opens the drawer, or closes it.</summary>
    public void SwitchActiveState(bool playSound)
    {
        if (playSound) SoundManager_N.Instance?.ButtonOn();
        Show(!IsOpen);
    }

    public void OnTouchOverlay() => Show(false);

    public void OnSound()
    {
        AudioSettingInterface.SetSFXEnabled(!AudioSettingInterface.IsSFXEnabled);
        ShowSwitches();
    }

    public void OnMusic()
    {
        AudioSettingInterface.SetMusicEnabled(!AudioSettingInterface.IsMusicEnabled);
        ShowSwitches();
    }

    public void OnBtSettingClick()
    {
        Show(false);
        PopupSystem.Instance?.ShowPopup(
            PopupType.PopupSetting, CurrentPopupBehaviour.Close, exitByBackBlocker: true, enableBackgroundEffect: true, delayTime: 0);
    }

    public void OnBtExitClick()
    {
        Show(false);
        // Asked again at the click, because the button was set just once in the first frame and
        // the level may be over since.
        if (LevelController.CanQuitLevel() && LevelController.current is { IsOver: false } controller) controller.UserChoseQuitLevel();
    }

    public void OnLevelWin()
    {
        // OnFrame checks this too, so the back key stops along with the gear.
        gear.CanBeUsed = false;
        Show(false);
    }

    protected override void OnCreate() => Current = this;

    protected override void OnFirstFrame()
    {
        exit.CanBeUsed = LevelController.CanQuitLevel();
        // Set directly, as Show(false) would return at once while IsOpen is false.
        Drawer.Active = overlay.Active = false;
    }

    /// <summary>The back key opens it too, as it asks for the settings on every board, but not in the dark of a lesson.</summary>
    protected override void OnFrame()
    {
        if (BackKey.IsPressed && gear.CanBeUsed && (IsOpen || !TutorManager.isTutorAct)) SwitchActiveState(playSound: true);
    }

    protected override void OnDestroyed()
    {
        // A newer bar may have taken Current already, and must keep it.
        if (ReferenceEquals(Current, this)) Current = null;
    }

    /// <summary>
    /// Index 0 stands at -76 and index 3 at -442.
    /// </summary>
    private static PushButton NewButton(string name, int index, Action clicked) =>
        new(name, ButtonLook.Round(Tint.Purple), Pinned(Alignment.UpperCenter, 0, -76 - index * Step, 104, 104)) { Clicked = { clicked } };

    private void ShowSwitches()
    {
        music.Icon = AudioSettingInterface.IsMusicEnabled ? "icons/notes" : "icons/forbidden";
        sounds.Icon = AudioSettingInterface.IsSFXEnabled ? "icons/speaker" : "icons/speaker-off";
    }

    private void Show(bool isOpen)
    {
        // Callers may close a closed drawer, as OnLevelWin may do, without a new tween or
        // held-back touches.
        if (IsOpen == isOpen) return;
        HastyTouches.HoldBack();
        IsOpen = isOpen;
        overlay.Active = isOpen;
        // A closing tween is dropped where it stands; run to its end, it would switch off the
        // drawer that is just opening again.
        Tween.KillOf(drawer, toEnd: false);
        if (isOpen)
        {
            // Music and sounds may have been switched elsewhere since.
            ShowSwitches();
            Drawer.Active = true;
            Transform.MoveLast();
            drawer.LocalScale = new(1, 0.2f, 1);
            Tween.Scale(drawer, 1, SlideTime).Ease(Ease.OutBack);
        }
        else Tween.Scale(drawer, 0, SlideTime / 2).Then(() => Drawer.Active = false);
    }
}
