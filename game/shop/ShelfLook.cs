using Velvet.Popups;
using static VelvetEngine.RectTransform;

namespace Velvet.Shop;

/// <summary>How something is offered on a shelf: in what it lies, how it is heaped up in there, and where its amount stands.</summary>
/// <param name="Standing">How far above the lower edge of its niche it stands.</param>
/// <param name="Heap">Rows from the back to the front: how many pieces, and how high.</param>
internal sealed record ShelfLook(
    Vector2 Size, float Standing, float PieceSize, float Step, (int Count, float Height)[] Heap, float AmountSize, float AmountHeight, float PriceWidth)
{
    /// <summary>Where the back meets the front, as a share of the height.</summary>
    private const float Rim = 0.57f;

    /// <summary>Cut stones are smaller than coins, so there are more of them.</summary>
    private const float StoneSize = 0.85f, StoneStep = 0.8f;

    /// <summary>Every second stone lies in the shade of the others, and each throws one.</summary>
    private static readonly Color Shaded = Color.Hex("C4D0F6"), Shadow = Color.Hex("1C1C6E66");

    private static readonly ShelfLook
        Trunk = new(new(380, 310), 26, 94, 59, [(3, 262), (4, 234), (5, 204)], 84, 138, 290),
        Hatbox = new(new(260, 264), 14, 78, 45, [(2, 200), (3, 180), (4, 158)], 60, 108, 236),
        Bag = new(new(190, 220), 24, 66, 46, [(2, 174), (3, 156)], 56, 104, 190);

    public static readonly ShelfLook
        VioletTrunk = Trunk with { Back = "shop/trunk-violet-back", Front = "shop/trunk-violet" },
        PinkTrunk = Trunk with { Back = "shop/trunk-pink-back", Front = "shop/trunk-pink" },
        VioletHatbox = Hatbox with { Back = "shop/hatbox-violet-back", Front = "shop/hatbox-violet" },
        PinkHatbox = Hatbox with { Back = "shop/hatbox-pink-back", Front = "shop/hatbox-pink" },
        Jar = new(new(250, 266), 12, 78, 42, [(3, 188), (4, 158), (4, 126), (4, 96), (4, 66), (4, 40)], 76, 78, 236)
        {
            Back = "shop/jar-back",
            Front = "shop/jar",
            Lid = "shop/jar-lid",
        },
        VioletBag = Bag with { Back = "shop/bag-violet-back", Front = "shop/bag-violet" },
        PinkBag = Bag with { Back = "shop/bag-pink-back", Front = "shop/bag-pink" },
        OrangeBag = Bag with { Back = "shop/bag-orange-back", Front = "shop/bag-orange" },
        Cushion = new(new(200, 112), 16, 132, 0, [(1, 164)], 62, 63, 190) { Back = "shop/cushion" };

    [Names<Sprite>] public string Back { get; init; } = "";

    /// <summary>What covers the lower part of the heap, if anything does.</summary>
    [Names<Sprite>] public string Front { get; init; } = "";

    /// <summary>A lid that lies on it. Other lids belong to the back, which folds down at its rim.</summary>
    [Names<Sprite>] public string Lid { get; init; } = "";

    /// <summary>A product in its niche, with its price on the edge of the shelf.</summary>
    public SceneObject Offer(SellingPopup seller, string productId, RectTransform niche)
    {
        var product = IAPManager.GetProductDefinition(productId)!;
        var price = NewPlate("Buy", Tint.Orange);
        price.Text = product.Price;
        var pack = new BundlePack { productId = productId, buyButton = price, Seller = seller };
        price.Clicked.Add(pack.PressBuyButton);
        var offer = Place(productId, product.pack, price, niche);
        offer.Add(pack);
        return offer;
    }

    /// <summary>A button on the edge of the shelf.</summary>
    public PushButton NewPlate(string name, Tint tint) => new(name, ButtonLook.Small(tint), Pinned(Alignment.LowerCenter, 0, -72, PriceWidth, 88)) { ComesLast = true };

    /// <summary>What a pack gives, in its niche above a plate.</summary>
    public SceneObject Place(string name, Pack pack, PushButton plate, RectTransform niche)
    {
        var (first, extras) = (pack.Rewards[0], pack.Rewards.Skip(1).ToList());
        var back = new Icon("Back", Back, NewBody());
        var heap = (first.Type is RewardType.CurrencyGem && Front.Length > 0 ? NewStones() : NewHeap(RewardSpriteTable.Get(first.Type))).ToList();
        var offer = new SceneObject(name, niche) { back };
        foreach (var piece in heap) offer.Add(piece);
        if (Front.Length > 0) offer.Add(new Icon("Front", Front, NewBody()));
        var wares = new Wares
        {
            Lid = back.Rect,
            Heap = [.. heap.Select(static piece => (RectTransform)piece.Transform)],
            Closed = Front.Length > 0 ? 0.12f : 0.8f,
        };
        if (Lid.Length > 0)
        {
            var lid = new Icon("Lid", Lid, NewBody());
            offer.Add(lid);
            wares = new() { Lid = lid.Rect, Heap = wares.Heap, Lift = 90 };
        }
        offer.Add(wares);
        offer.Add(new Caption(
            "Amount",
            new TextLook(true, AmountSize, Color.White) { Lip = 5, LipColor = Palette.Plum },
            Pinned(Alignment.LowerCenter, 0, AmountHeight - 50, Size.X - 20, 100),
            StringUtil.FormatNum(first.Count)));
        if (extras.Count > 0) offer.Add(Extras(extras));
        offer.Add(plate);
        return offer;
    }

    /// <summary>Turns and folds around its rim.</summary>
    private RectTransform NewBody() => new()
    {
        Anchor = new(0.5f, 0),
        Pivot = new(0.5f, Rim),
        AnchoredPosition = new(0, Standing + Size.Y * Rim),
        SizeDelta = Size,
    };

    private IEnumerable<SceneObject> NewStones()
    {
        var stones = this with { PieceSize = StoneSize * PieceSize, Step = StoneStep * Step, Heap = [.. Heap.Select(static row => (row.Count + 1, row.Height))] };
        foreach (var (i, piece) in stones.NewHeap(Resources.Picture("pieces/gem")).Index())
        {
            piece.Get<Image>()!.Color = Shadow;
            piece.Add(new Icon("Stone", "pieces/gem", At(0, 5, stones.PieceSize, stones.PieceSize)) { Image = { Color = i % 2 == 0 ? Color.White : Shaded } });
            yield return piece;
        }
    }

    /// <param name="picture">Of one piece.</param>
    private IEnumerable<SceneObject> NewHeap(Sprite picture)
    {
        foreach (var (row, (count, height)) in Heap.Index())
        {
            for (var i = 0; i < count; i++)
            {
                // Thrown in, though always in the same way.
                var disorder = float.Sin(row * 5 + i * 2.4f);
                var place = Pinned(
                    Alignment.LowerCenter,
                    (i - (count - 1) / 2f) * Step + disorder * Step * 0.1f,
                    height - PieceSize / 2 + disorder * 4,
                    PieceSize,
                    PieceSize);
                if (Front.Length > 0) place.LocalRotation = Quaternion.Euler(0, 0, disorder * 20);
                yield return new("Piece", place)
                {
                    new Image { Sprite = picture, KeepsAspect = true, TakesTouches = false }
                };
            }
        }
    }

    /// <summary>What comes along, all in the same number.</summary>
    private Panel Extras(List<(RewardType Type, int Count)> extras)
    {
        var size = PriceWidth * 0.19f;
        var (type, count) = extras[0];
        var strip = new Panel("Extras", "kit/strip", Pinned(Alignment.LowerCenter, 0, 18, PriceWidth * 1.08f, size * 1.3f));
        foreach (var (i, extra) in extras.Index())
            strip.Add(RewardSpriteTable.NewPicture("Extra", extra.Type, Pinned(Alignment.MiddleLeft, size * (0.25f + i * 0.98f), 0, size, size)));
        var amount = new Caption(
            "Count",
            TextLook.Number with { Size = size * 0.8f },
            new RectTransform().Fill(left: size * (0.35f + extras.Count * 0.98f), right: size * 0.25f),
            $"x{count}");
        if (type.IsEndless()) amount.Key = RewardSpriteTable.TimeOf(count);
        strip.Add(amount);
        return strip;
    }
}
