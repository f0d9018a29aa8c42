/*
 * Shows a cat that speaks the next test text at each press of the button. TestSpeechBubble holds
 * the place in the texts and writes to the count label, while Next fetches the cat's bubble and
 * lets it speak.
 */
using Velvet.Desktop.Gallery;
using Velvet.People;
using static VelvetEngine.RectTransform;

namespace Velvet.Desktop.Developer;

/// <summary>Everything that bubbles can say, one after the other, out of the mouth of a cat.</summary>
internal static class BubblesTool
{
    public static SceneObject Build(GalleryStage stage)
    {
        GameConfig.Instance!.LoadAtOnce();
        // Bubbles hang on the stage's front, which lies outside the window.
        BubbleExtension.SetBubbleParent(stage.Front.Transform);
        var count = new Caption("Count", TextLook.Words, At(0, -370, 800, 70));
        var speech = new TestSpeechBubble { text = count.Label };
        var cat = new StoryPerson("Button", At(0, -40, 420, 560)) { Mood = "happy" };
        return new("Bubbles", new RectTransform().Fill())
        {
            speech,
            cat,
            count,
            new PushButton("Next text", ButtonLook.Large(Tint.Green), At(0, -510, 560, 160)) { Key = "workshop.bubbles.next", Clicked = { Next } },
        };

        void Next()
        {
            speech.TestBubbles();
            // TestBubbles has already run by now, so a press without a bubble still counts as a
            // step.
            if (BubbleExtension.Bubble<SpeechBubble>(cat.Item) is not { } bubble) return;
            bubble.offset = new(60, 200);
            bubble.Speak(0, TestSpeechBubble.TestBubbleKey(), autoStop: false, usePadding: true);
        }
    }
}
