/*
 * Checks how an element effect shows and hides its content, and how sorting groups place their
 * members in depth. NewEffect builds a part with a show action, a hide action and a content
 * object, and the effect reports the end of its movements into the shared list cutShort. Tests
 * start the effect, let steps pass and compare the content's state with that list.
 */
using Velvet.Extras;

namespace Velvet.Tests.Ui;

public sealed class ElementEffectTests : GameTest
{
    /// <summary>
    /// Gets false for a movement that ran to its end and true for one that was stopped.
    /// </summary>
    private readonly List<bool> cutShort = [];

    [Fact]
    public void APartThatHasComeGoesByItselfAfterItsTime()
    {
        var effect = NewEffect(new UIElementEffectFadeInAction(), autoHide: 0.5f);
        Assert.False(effect.Owner.Find("Content")!.Active);

        // The return value is the length of the movement in seconds. Ten steps, at 60 a second,
        // outlast its 0.1 s; 40 more also cover the half second of waiting and the way out.
        // Showing and hiding each report once, hence two false.
        Assert.Equal(0.1f, effect.ShowAnim(), 3);
        Steps(10);
        Assert.True(effect.Owner.Find("Content")!.Active);
        Steps(40);
        Assert.False(effect.Owner.Find("Content")!.Active);
        Assert.Equal([false, false], cutShort);
    }

    [Fact]
    public void ANewMovementBeginsFromThePlaceOfRest()
    {
        var effect = NewEffect(new UIElementEffectTagAction(), autoHide: -1);
        effect.ShowAnim();
        Steps(3);
        Assert.NotEqual(Vector3.One, effect.effectView!.LocalScale);

        // Three steps have left the scale off its rest. Stopping must put it back at once, without
        // another step, or the next movement would begin from a distorted size.
        effect.StopEffect();
        Assert.Equal(Vector3.One, effect.effectView.LocalScale);
        Assert.Equal([true], cutShort);
    }

    [Fact]
    public void LaterSiblingsLieAboveAllThatEarlierOnesHold()
    {
        var screen = new SceneObject("Screen", new RectTransform()) { new Canvas() };
        // Both members have the same Order of 1, so only the places of their groups among the
        // siblings can make the second one higher.
        var (low, high) = (NewGroup(screen), NewGroup(screen));
        Steps(2);
        Assert.True(high > low && low > 0, $"{low} {high}");

        int NewGroup(SceneObject parent)
        {
            var canvas = new Canvas();
            parent.Add(new SceneObject("Group", new RectTransform())
            {
                new UISortingOrderGroup(),
                new SceneObject("Member", new RectTransform()) { canvas, new UISortingOrder { Order = 1 } },
            });
            Steps(2);
            return canvas.SortingOrder;
        }
    }

    private UIElementEffect NewEffect(UIElementEffectBaseAction show, float autoHide)
    {
        var hide = new UIElementEffectFadeOutAction();
        var effect = new UIElementEffect
        {
            activeChange = true,
            showAction = show,
            hideAction = hide,
            autoHideTimeLength = autoHide,
            actionFinishCallback = cutShort.Add,
        };
        // The two actions are components themselves, so they are added to the object as well as
        // set on the effect.
        Scenes.ComeToLife(() =>
            _ = new SceneObject("Part", new RectTransform()) { show, hide, new SceneObject("Content", new RectTransform()) { new FadeGroup() }, effect });
        return effect;
    }
}
