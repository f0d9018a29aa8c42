/*
 * Builds the play button and keeps its level number current. AddTo chooses between the look for
 * fixing and the look for a level, then puts the component on the button. From its creation until
 * it is destroyed the component is bound to the user's level, and a touch goes through OnPlayClick
 * to the next level.
 */
using JxCore;

namespace Velvet.HomeMap;

/// <summary>The button that leads into the next level, with its number, or to the room to fix that takes its place.</summary>
public sealed class MapMain : Component
{
    private const float HopTime = 0.5f, HopHeight = 40;

    public required PushButton buttonPlay { get; init; }

    public static MapMain AddTo(SceneObject screen, RectTransform place)
    {
        var play = PlayerData.MiniGame()
            ? new PushButton("Play", ButtonLook.Large(Tint.Orange), place) { Key = "fixing.play", Icon = "icons/hammer", Sound = "pluck" }
            : new PushButton("Play", ButtonLook.Large(Tint.Green), place) { Key = "button.play", SubtitleKey = ("level.title", 1), Sound = "pluck" };
        var main = new MapMain { buttonPlay = play };
        play.Add(main);
        play.Add(new TutorialedObj());
        play.Clicked.Add(main.OnPlayClick);
        screen.Add(play);
        return main;
    }

    public void OnInfoChanged(object? value) => UpdateView();

    public void UpdateView()
    {
        if (!PlayerData.MiniGame()) buttonPlay.SubtitleKey = ("level.title", PlayerData.GetLevel());
    }

    public void OnPlayClick()
    {
        if (MapScreen.Current is not { IsFree: true }) return;
        SoundManager_N.Instance?.MapLevelButtonOn();
        NextLevel.Offer();
    }

    /// <summary>Lets the button hop: whoever plays on finds more stars.</summary>
    public void Hop()
    {
        // A hop still under way is brought to its end first, where the offset is zero. Otherwise
        // place would be read in mid-air and the button would stay too high.
        Tween.KillOf(this, toEnd: true);
        var place = buttonPlay.Rect.AnchoredPosition;
        // Two bounces, the second lower: at t = 0.25 the offset is 40 * 1 * 0.75 = 30, at 0.75 it
        // is 10, and at 1 the button is back at place.
        Tween.Run(
            HopTime, t => buttonPlay.Rect.AnchoredPosition = place + new Vector2(0, HopHeight * MathF.Abs(MathF.Sin(t * 2 * MathF.PI)) * (1 - t))).On(this);
    }

    protected override void OnCreate()
    {
        ModelBinder.BindProp(nameof(ModelPropKey.UserLevel), OnInfoChanged);
        if (PlayerData.current is not null) UpdateView();
    }

    protected override void OnDestroyed() => ModelBinder.UnbindProp(nameof(ModelPropKey.UserLevel), OnInfoChanged);
}
