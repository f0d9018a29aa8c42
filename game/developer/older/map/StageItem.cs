using System.Globalization;
using Velvet.BoardCore;
using static VelvetEngine.RectTransform;

namespace Velvet.Developer;

/// <summary>The button of a stage: its colour tells the goal, its stars how well it was played.</summary>
public sealed class StageItem : Part
{
    private const float NowSize = 1.24f, BreathTime = 0.6f;
    private const int MostStars = 3;

    /// <summary>By the main goal. Stages of points look like those of steles.</summary>
    [Names<Sprite>]
    private static readonly string[] Looks =
    [
        "stage-map/stage-button-0", "stage-map/stage-button-1", "stage-map/stage-button-2", "stage-map/stage-button-3", "stage-map/stage-button-4",
        "stage-map/stage-button-5", "stage-map/stage-button-6", "stage-map/stage-button-7", "stage-map/stage-button-7",
    ];

    private readonly Icon face = new("Face", "stage-map/stage-button-grey", At(0, -4, 120, 112));
    private readonly Icon ring = new("Ring", "stage-map/stage-now", At(0, -4, 180, 140));
    private readonly Icon[] stars = new Icon[MostStars];
    private readonly Button button = new();

    public StageItem(int stage, RectTransform place) : base($"Stage {stage + 1}", place)
    {
        StageNumber = stage;
        Add(new Hitbox());
        Add(button);
        Add(new TouchFeel());
        ring.Item.Active = false;
        ring.Add(new PresetTween { Make = static ring => Tween.Scale(ring.Transform, 1.12f, BreathTime).Ease(Ease.InOutSine).Loop(backAndForth: true) });
        Add(ring);
        Add(face);
        Add(new Caption("Number", TextLook.WhiteNumber with { Size = 46 }, At(0, 4, 100, 60), (stage + 1).ToString(CultureInfo.InvariantCulture)));
        for (var i = 0; i < MostStars; i++)
        {
            stars[i] = new("Star", "stage-map/star-small-off", At((i - 1) * 29, i == 1 ? -33 : -27, 40, 40));
            Add(stars[i]);
        }
    }

    public int StageNumber { get; }
    public Handlers Clicked => button.Clicked;

    /// <summary>Grey until it is reached.</summary>
    public void BGSetting(MissionType goal, bool gray)
    {
        face.Image.Sprite = Resources.Picture(gray ? "stage-map/stage-button-grey" : Looks[(int)goal]);
        button.CanBeUsed = !gray;
    }

    /// <summary>No star is shown before the stage is won.</summary>
    public void stagestarsetting(int cnt)
    {
        for (var i = 0; i < MostStars; i++)
        {
            stars[i].Item.Active = cnt > 0;
            stars[i].Image.Sprite = Resources.Picture(i < cnt ? "stage-map/star-small-on" : "stage-map/star-small-off");
        }
    }

    /// <summary>A star jumps onto the button.</summary>
    public void AddStar(int number)
    {
        stagestarsetting(number + 1);
        stars[number].Rect.LocalScale = new(3, 3, 1);
        Tween.Scale(stars[number].Rect, 1, 0.25f).Ease(Ease.OutBack);
        gemRound.SoundManager.PlayEffect($"star{number + 1}", false, 1);
    }

    /// <summary>The stage to be played next is larger, with a ring that breathes.</summary>
    public void SetNow(bool isNow, float scale)
    {
        ring.Item.Active = isNow;
        var size = isNow ? scale * NowSize : scale;
        Rect.LocalScale = new(size, size, 1);
    }
}
