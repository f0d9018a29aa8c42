/*
 * Plays a short visit of the host on a stage that the caller provides. Opening and Closing differ
 * only in the words and in the picture of the castle; Visit builds the card, lets it grow, waits
 * and shrinks it again. The caller has to run the routine to its end, about 4.2 seconds.
 */
using System.Collections;
using Velvet.Skeletons;
using static VelvetEngine.RectTransform;

namespace Velvet.Activities;

/// <summary>How the party begins and ends on the other maps: the host drops in, and says what there is to say.</summary>
[Plays("Beach/host", "still", "strike_1")]
internal static class BeachTales
{
    private const float ComeTime = 0.5f, ReadTime = 3.4f, GoTime = 0.3f;

    public static IEnumerator Opening(SceneObject stage) => Visit(stage, "beach.invite", "map-beachparty/sandcastle-0");

    /// <summary>Shows the castle with as many flags as were won.</summary>
    public static IEnumerator Closing(SceneObject stage, [NamesText] string key, int flags) => Visit(stage, key, $"map-beachparty/sandcastle-{flags}");

    private static IEnumerator Visit(SceneObject stage, [NamesText] string key, [Names<Sprite>] string picture)
    {
        var (host, figure) = BeachSkeletons.New("host", -230, -330, 1.5f, "still");
        var card = new SceneObject("Visit", At(0, 0, 1080, 1300))
        {
            new Aura("Light", 0, 60),
            new Icon("Beach", picture, At(250, -60, 420, 560)),
            host,
            new Ribbon("Title", At(0, 470, 760, Ribbon.Height), hasTails: true) { Key = "beach.title" },
            new Panel("Words", "kit/card", At(0, -450, 900, 240))
            {
                new Caption("Text", TextLook.Heading, new RectTransform().Fill(50, 30, 50, 40)) { Key = key },
            },
        };
        stage.Add(card);
        // Set before the first wait, or the card would stand there in full size before it grows.
        card.Transform.LocalScale = Vector3.Zero;
        Sounds.Play("beach");
        yield return Tween.Scale(card.Transform, 1, ComeTime).Ease(Ease.OutBack);
        figure.AnimationState?.SetAnimation(0, "strike_1", loop: false);
        // Queued behind the strike, so that the host falls back into the loop by itself while the
        // words are read.
        figure.AnimationState?.AddAnimation(0, "still", loop: true, 0);
        yield return Wait.Seconds(ReadTime);
        yield return Tween.Scale(card.Transform, 0, GoTime).Ease(Ease.InBack);
    }
}
