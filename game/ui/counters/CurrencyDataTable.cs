/*
 * Finds the picture of a currency in a table that is loaded at first use and kept until the world
 * is reset.
 */
namespace Velvet.Ui;

/// <summary>The picture of each thing that is paid with.</summary>
public sealed class CurrencyDataTable : DataAsset
{
    private static CurrencyDataTable? instance;

    public CurrencyPicture[] data = [];

    static CurrencyDataTable() => World.OnReset(static () => instance = null);

    public static CurrencyDataTable? Instance => instance ??= Resources.Load<CurrencyDataTable>("CurrencyTable");

    /// <summary>
    /// The first row of the type wins; without one the result is null.
    /// </summary>
    public Sprite? GetCurrencySprite(CurrencyType type) =>
        Array.Find(data, row => row.type == type) is { } found ? Resources.Picture(found.sprite) : null;
}

public sealed class CurrencyPicture
{
    public CurrencyType type;
    [Names<Sprite>] public string sprite = "";
}
