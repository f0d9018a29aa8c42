using System.Collections;
using static VelvetEngine.RectTransform;

namespace Velvet.Adverts;

/// <summary>
/// Keeps touches from the game while a full-screen advert opens. An hourglass tells when that takes long, and after a while it gives the advert up.
/// </summary>
public sealed class AdsLoading : Component
{
    private const int Order = 31000;
    private const float Quiet = 0.4f, Patience = 4;

    private static SceneObject? shown;

    static AdsLoading() => World.OnReset(static () => shown = null);

    private Icon Sign { get; } = new("Hourglass", "icons/hourglass", At(0, 0, 260, 260)) { Item = { Active = false } };

    private Action GivenUp { get; init; } = static () => { };

    /// <summary><paramref name="givenUp"/> is called when nothing has hidden it in time.</summary>
    public static void Show(Action givenUp)
    {
        Hide();
        var overlay = new AdsLoading { GivenUp = givenUp };
        shown = new("Advert is coming", new RectTransform())
        {
            new Canvas { Place = CanvasPlace.OverAll, SortingOrder = Order },
            new CanvasTouches(),
            new SceneObject("Cover", new RectTransform().Fill()) { new Blocker { Color = Color.Clear }, overlay },
            overlay.Sign,
        };
        Scenes.Keep(shown);
    }

    public static void Hide()
    {
        if (shown != null) World.Destroy(shown);
        shown = null;
    }

    protected override void OnFirstFrame() => StartRoutine(Watch());

    private IEnumerator Watch()
    {
        yield return Wait.RealSeconds(Quiet);
        Sign.Item.Active = true;
        yield return Wait.RealSeconds(Patience - Quiet);
        Hide();
        GivenUp();
    }
}
