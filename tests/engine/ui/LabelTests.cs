/*
 * Checks how a Label measures, breaks, shrinks, orders and draws its text. The tests share one
 * label of size 50 in a rectangle of 400 by 300, and the expected line breaks depend on both. Most
 * read the results straight from the label without a step of the world. Those that need the drawn
 * letters hand it a DrawnText, which collects the vertices in place of the screen.
 */
using System.IO;

namespace Velvet.Tests;

public sealed class LabelTests : UiTest
{
    private readonly Label label = new() { Size = 50 };

    public LabelTests() => Screen.Add(new SceneObject("Label", new RectTransform { Size = new(400, 300) }) { label });

    [Fact]
    public void ATextIsMeasuredWithoutAWindow()
    {
        var one = label.Measure("Hello");
        Assert.InRange(one.X, 90, 150);
        Assert.InRange(one.Y, 50, 70);
        Assert.Equal(0, label.Measure("").X);
        Assert.Equal(one.X * 2, label.WidthOf("HelloHello"), 1f);

        label.Text = "Hello";
        label.Size = 100;
        // Twice the size must give twice the width measured at size 50, so this also shows that a
        // new size is not answered with an old measure.
        Assert.Equal(one.X * 2, label.PreferredWidth, 0.1f);
        label.Style = TextStyle.Bold;
        Assert.InRange(label.PreferredHeight, 100, 140);
    }

    [Fact]
    public void AFontWithAChangedByteIsNotTaken()
    {
        var file = File.ReadAllBytes(Path.Combine(Folders.Content, "fonts", "LilitaOne.ttf"));
        Assert.Equal("whole", new Font("whole", file).Name);
        // The range makes a shortened copy, so the array stays whole for the next case.
        Assert.Throws<FormatException>(() => new Font("cut", file[..^200]));
        // The length stays right here, so a check of the length alone would not notice this
        // change.
        file[file.Length / 2]++;
        Assert.Throws<FormatException>(() => new Font("changed", file));
    }

    [Theory]
    [InlineData("one two three four five six", new[] { "one two three", "four five six" })]
    [InlineData("one two three four", new[] { "one two", "three four" })]
    [InlineData("one\n\nthree", new[] { "one", "", "three" })]
    [InlineData("<color=#ff0000>one two</color> three <color=yel", new[] { "one two three" })]
    [InlineData("日本語のとても長い文章です。改行", new[] { "日本語のとても長", "い文章です。改行" })]
    [InlineData("Unbreakablylongword", new[] { "Unbreakablylong", "word" })]
    public void LinesBreakAtTheWidth(string text, string[] lines)
    {
        (label.IsRich, label.Text) = (true, text);
        // The first row shows that "one two three" fits into one line, yet "one two three four"
        // breaks after "two": lines are evened out, not filled one by one. The space at a break
        // belongs to neither line, an empty line counts, and an unfinished tag at the end is
        // dropped together with the space before it.
        Assert.Equal(lines.Length, label.LineCount);
        for (var i = 0; i < lines.Length; i++) Assert.Equal(lines[i], label.GetLine(i));
    }

    [Theory]
    [InlineData("もう一度ためしてね", "もう", "一度ためしてね")]
    [InlineData("テーブルとしゃべる", "テーブルと", "しゃべる")]
    [InlineData("とてもおいしいお茶", "とてもおいしい", "お茶")]
    [InlineData("とても長い巻き尺です", "とても長い", "巻き尺です")]
    public void JapanesePhrasesStayWhole(string text, string first, string second)
    {
        // LinesBreakAtTheWidth sets no language and expects a cut inside 長い. With Japanese set,
        // the same word has to stay whole.
        Fonts.Language = "ja";
        label.Text = text;
        Assert.Equal((first, second), (label.GetLine(0), label.GetLine(1)));
    }

    [Theory]
    [InlineData("Thu thập")]
    [InlineData("Yeni yıl, yeni güneş")]
    [InlineData("Уровень 12")]
    public void AllWordsOfATextAreInTheSameFont(string text)
    {
        label.Font = Fonts.Title;
        var width = label.WidthOf(text);
        label.Font = Fonts.Find("Nunito-Black");
        // Equal widths show that the title font handed over the whole text, not just the words
        // with letters it lacks.
        Assert.Equal(label.WidthOf(text), width, 0.1f);
    }

    [Fact]
    public void ASpaceThatNoLineEndsAtKeepsTheFontOfItsWords()
    {
        label.Font = Fonts.Title;
        // The no-break space must be as wide as the plain one, which it would not be if it came
        // from another font than the words around it.
        Assert.Equal(label.WidthOf("Trop payé !"), label.WidthOf("Trop payé\u00A0!"), 0.1f);
    }

    [Fact]
    public void ATextShrinksUntilItFits()
    {
        (label.Text, label.LeastSize, label.Size) = ("Congratulations, you have won a very long text!", 10, 100);
        var size = label.ShownSize;
        Assert.InRange(size, 40, 80);
        // Only the rectangle changes, so the shown size has to be found anew without the text
        // being set again.
        label.Rect.Size = new(100, 30);
        Assert.InRange(label.ShownSize, 10, size / 2);
    }

    [Fact]
    public void AShrinkingTextKeepsItsWordsWhole()
    {
        label.Text = "Weiterspielen bitte";
        label.Rect.Size = new(240, 300);
        (label.Size, label.LeastSize) = (90, 10);
        // Without a least size a word too long for its line is cut, as "Unbreakablylongword" is.
        // Here the text has to shrink until "Weiterspielen" fits into 240.
        Assert.Equal((2, "Weiterspielen"), (label.LineCount, label.GetLine(0)));
    }

    [Fact]
    public void ArabicLettersJoinAndRunToTheLeft()
    {
        var (joined, apart) = (label.WidthOf("ببب"), label.WidthOf("ب") * 3);
        Assert.True(joined < apart * 0.9f);

        (label.IsRich, label.Wraps) = (true, false);
        label.Text = "<color=red>مرحبا</color> <color=lime>25</color> <color=blue>abc</color>";
        var drawn = new DrawnText();
        drawn.Draw(label);
        // The text starts with Arabic, so the line runs from right to left: the first word, red,
        // stands at the right and "abc" at the left.
        Assert.Equal([new(0, 0, 255), new(0, 255, 0), new(255, 0, 0)], drawn.ColorsFromTheLeft);

        label.Text = "<color=red>+</color><color=lime>5</color> <color=blue>مرحبا</color>";
        drawn.Draw(label);
        // The sign and the digit keep their own order from left to right inside the line that runs
        // to the left, so red comes before lime.
        Assert.Equal([new(0, 0, 255), new(255, 0, 0), new(0, 255, 0)], drawn.ColorsFromTheLeft);
    }

    [Fact]
    public void LettersKeepTheirPlaceWhileATextIsWritten()
    {
        (label.Text, label.LettersShown) = ("abcd", 2);
        var drawn = new DrawnText();
        drawn.Draw(label);
        // A letter has four corners, so two shown letters make 8 vertices, while LetterCount still
        // counts all four letters.
        Assert.Equal((2 * 4, 4), (drawn.Count, label.LetterCount));
        label.Text = "abc";
        drawn.Draw(label);
        // All three letters are drawn although LettersShown was 2, so a new text lifts the limit.
        Assert.Equal(3 * 4, drawn.Count);
    }

    [Fact]
    public void ATextThatIsSetInEachStepMakesNoGarbage()
    {
        var texts = Array.ConvertAll(new int[60], _ => "");
        for (var i = 0; i < 60; i++) texts[i] = $"00:{i:00}";
        var drawn = new DrawnText();
        // The first round lets the label and the font make what they keep. Only the second round
        // is counted, and its strings exist already.
        foreach (var text in texts) Show(text);

        var before = GC.GetAllocatedBytesForCurrentThread();
        foreach (var text in texts) Show(text);
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 60 * 64);

        void Show(string text)
        {
            label.Text = text;
            drawn.Draw(label);
        }
    }

    /// <summary>Takes the place of the screen and keeps the letters it gets.</summary>
    private sealed class DrawnText : DrawBatch
    {
        /// <summary>
        /// Room for 16 letters in one drawing; AsSpan throws if a text needs more.
        /// </summary>
        private readonly Vertex[] vertices = new Vertex[64];
        private readonly ushort[] indices = new ushort[6];
        private int count;

        public int Count => count;

        /// <summary>
        /// Distinct keeps the first of equal colours in sorted order, so a run of letters in one
        /// colour gives one entry.
        /// </summary>
        public Color32[] ColorsFromTheLeft => [.. vertices.Take(count).OrderBy(vertex => vertex.Position.X).Select(vertex => vertex.Color).Distinct()];

        public void Draw(Label label)
        {
            count = 0;
            label.Draw(this, Color32.White, Material.Sprite);
        }

        public override void Reserve(
            Texture texture, Material material, int vertexCount, int indexCount, out Span<Vertex> vertices, out Span<ushort> indices, out int first)
        {
            // Reservations lie one behind the other, so all vertices of a drawing can be read
            // afterwards. The indices are overwritten by the next reservation, as no test reads
            // them.
            vertices = this.vertices.AsSpan(count, vertexCount);
            count += vertexCount;
            indices = this.indices;
            first = 0;
        }
    }
}
