/*
 * Builds a switch from two complete sides, each with its own picture, word and knob, which go to
 * the toggle as its marks for on and off. The toggle is added before the click sound, which reads
 * the state that the click has left. Each knob slides across when its side is enabled, so the two
 * look like one that moves.
 */
namespace Velvet.Ui;

/// <summary>A switch for "on" and "off" with a knob that slides.</summary>
public sealed class Switch : Part
{
    public static readonly Vector2 Size = new(148, 76);

    public Switch(string name, RectTransform place, bool isOn = false) : base(name, place)
    {
        place.Size = Size;
        var (on, off) = (Side("On", "kit/toggle-on", 1), Side("Off", "kit/toggle", -1));
        var group = new FadeGroup();
        Toggle = new() { IsChecked = isOn, OnMark = on, OffMark = off, Looks = { new DimLook { Target = group } } };
        Add(group);
        Add(new Hitbox());
        Add(Toggle);
        Add(new ClickSound());
        Add(off);
        Add(on);
    }

    public Toggle Toggle { get; }

    /// <summary>Told by a click and by code.</summary>
    public Handlers<bool> Changed => Toggle.Changed;

    /// <summary>
    /// The side, 1 or -1, mirrors the layout: the word for "on" stands at x -30 and that for "off"
    /// at 30, each opposite the end where its knob comes to rest.
    /// </summary>
    private static SceneObject Side(string name, [Names<Sprite>] string picture, int side) => new(name, new RectTransform().Fill())
    {
        new Image { Sprite = Resources.Picture(picture), TakesTouches = false },
        new Caption("Word", TextLook.WhiteNumber with { Size = 28 }, RectTransform.At(-30 * side, 3, 70, 48)) { Key = side > 0 ? "common.on" : "common.off" },
        new SceneObject("Knob", RectTransform.At(0, 2, 68, 68))
        {
            new Image { Sprite = Resources.Picture("kit/knob"), TakesTouches = false },
            new Knob { Side = side },
        },
    };

    /// <summary>Slides to its side when that is shown.</summary>
    private sealed class Knob : Component
    {
        private const float Way = 35;
        private const float SlideTime = 0.18f;

        public int Side { get; set; }

        protected override void OnEnabled()
        {
            var place = (RectTransform)Transform;
            // Starts at the far end, where the other side's knob rests: with Side 1 it goes from
            // -35 to 35, with Side -1 from 35 to -35.
            place.AnchoredPosition = place.AnchoredPosition.WithX(-Way * Side);
            Tween.MoveAnchoredX(place, Way * Side, SlideTime).Ease(Ease.OutBack);
        }

        /// <summary>
        /// A slide cut short needs no repair, for OnEnabled sets the start anew.
        /// </summary>
        protected override void OnDisabled() => Tween.KillOf(Transform);
    }

    /// <summary>Comes after the toggle, and so hears what the click has made of it.</summary>
    private sealed class ClickSound : Component, IClickHandler
    {
        public void OnClick(PointerEvent e)
        {
            if (Get<Toggle>() is { IsUsable: true } toggle) Sounds.Play(toggle.IsChecked ? "toggle_on" : "toggle_off");
        }
    }
}
