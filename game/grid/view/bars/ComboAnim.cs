namespace Velvet.GridCore;

/// <summary>Praises a long cascade with a big word and a voice that says it.</summary>
public sealed class ComboAnim : Component
{
    private const float Length = 1.7f;

    /// <summary>Over the board and its effects.</summary>
    private const int Order = 40;

    /// <summary>Small, middle and big praise with its variants.</summary>
    [NamesText]
    private static readonly string[] Keys =
    [
        "combo.small_1", "combo.small_2", "combo.small_3", "combo.small_4", "combo.small_5",
        "combo.middle_1", "combo.middle_2", "combo.middle_3", "combo.middle_4", "combo.big_1", "combo.big_2",
    ];

    private SceneObject? word;

    public static SceneObject Build() => new("Praise", new RectTransform())
    {
        new Canvas { Place = CanvasPlace.BeforeCamera, Distance = 30, SortingOrder = Order },
        new ComboAnim(),
    };

    /// <summary>Says a word of praise: "small", "middle" or "big". The seconds that it takes.</summary>
    public float ShowEffect(string name)
    {
        Hide();
        var variants = Array.FindAll(Keys, key => key.Contains(name));
        var key = variants[RandomSource.Range(0, variants.Length)];
        word = new BigWord(key, key);
        Owner.Add(word);
        word.Active = true;
        SoundManager_N.Instance?.Combo(key[(key.IndexOf('.') + 1)..]);
        CallLater(Hide, Length);
        return Length;
    }

    public void Hide()
    {
        CancelCalls();
        World.Destroy(word);
        word = null;
    }
}
