namespace Velvet.Levels;

/// <summary>The number of a checkpoint on the carpet: lilac until it is reached, golden, then green.</summary>
public sealed class LevelIndicator : Part
{
    private readonly Caption level = new(
        "Level", new TextLook(true, 48, Color.White) { Lip = 4, LipColor = Palette.Plum }, new RectTransform().Fill(14, 6, 14, 14));
    private readonly Icon icon = new("Disc", "daily/level-locked", new RectTransform().Fill());

    public LevelIndicator(string name, RectTransform place) : base(name, place)
    {
        Add(icon);
        Add(level);
    }

    public void SetText(string text) => level.Label.Text = text;
    public void Lock() => icon.Image.SpriteName = "level-locked";
    public void UnLock(bool isTaken) => icon.Image.SpriteName = isTaken ? "level-done" : "level-ready";
}
