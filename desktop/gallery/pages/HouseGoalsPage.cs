/*
 * Lays out one goal counter for each kind of board item that has a picture, in a grid of six
 * columns, and lets a button play the landing animation on all of them together. Build gets its
 * goals from Find, which searches colours and hit counts for a combination with a sprite. Under
 * the grid it adds two blocks as shown after a loss, and AddTo places three more counters with
 * progress already made.
 */
using Velvet.Extras;
using Velvet.GridCore;
using static VelvetEngine.RectTransform;

namespace Velvet.Desktop.Gallery;

/// <summary>The goals of the house's board as they stand above it. When a piece lands, each takes it in.</summary>
[GalleryPage(PageGroup.Content, "House goals", "icons/target")]
internal static class HouseGoalsPage
{
    /// <summary>
    /// MostHits bounds the search in Find: with two colours, a kind is tried in at most 8
    /// combinations, no colour with 1 to 4 hits before red.
    /// </summary>
    private const int Columns = 6, Step = 168, MostHits = 4;

    private static readonly (ItemType_N Item, Type Kinds)[] Sorts =
    [
        (ItemType_N.Element, typeof(ElementType)), (ItemType_N.Collection, typeof(CollectionType)),
        (ItemType_N.Addition, typeof(AdditionType)), (ItemType_N.Obstacle, typeof(ObstacleType)),
    ];

    public static SceneObject Build(GalleryStage stage)
    {
        var page = new SceneObject("House goals", new RectTransform().Fill());
        var goals = new List<Require>();
        // This is a lazy query, and OfType drops the kinds for which Find returned null. Each
        // later First() runs the search again from the start and yields a new TargetConfig, not
        // the one in the grid.
        var found = Sorts.SelectMany(static sort => Enum.GetValues(sort.Kinds).Cast<int>().Select(kind => Find(sort.Item, kind))).OfType<TargetConfig>();
        foreach (var (i, goal) in found.Index())
        {
            // Columns are centred on zero and rows go down by one step. For i = 7 that is column
            // 1, row 1: x = (1 - 2.5) * 168 = -252 and y = 640 - 168 = 472.
            var shown = Require.New($"{i}", At((i % Columns - (Columns - 1) / 2f) * Step, 640 - i / Columns * Step, 150, 150));
            page.Add(shown.Owner);
            shown.InitView(RequireType.LevelTopBar, new(goal));
            goals.Add(shown);
        }
        page.Add(new PushButton("Land", ButtonLook.Small(Tint.Green), Pinned(Alignment.LowerCenter, 0, 210, 400, 112))
        {
            Text = "Land",
            Clicked = { () => goals.ForEach(static goal => goal.ShowCollectAnimAndPlaySound()) },
        });
        var end = new Panel("After a loss", "kit/row", At(252, -536, 470, 166));
        foreach (var (x, missing, all) in new[] { (-110, 3, 12), (120, 0, 0) })
        {
            var lost = new CollectBlockByGameOver($"{missing} of {all}", At(x, 6, 200, 220));
            lost.Rect.LocalScale = new(0.66f, 0.66f, 1);
            lost.SetData(missing, all, Resources.Picture("icons/heart"));
            end.Add(lost);
        }
        page.Add(end);
        // Half done and met, as other screens show a goal.
        AddTo(page, -440, RequireType.LevelStartPreview, found.First(), 2);
        AddTo(page, -290, RequireType.LevelAddFive, found.First(), 2);
        // The goal's own num is passed as the amount done, so this one counts as met whatever
        // number Find gives it.
        AddTo(page, 290, RequireType.LevelFailed, found.First(), found.First().num);
        return page;
    }

    private static void AddTo(SceneObject page, float x, RequireType place, TargetConfig goal, int done)
    {
        var (shown, model) = (Require.New($"{place}", Pinned(Alignment.LowerCenter, x, 195, 140, 140)), new TargetModel(goal));
        // Progress goes into the model before InitView gets it, so the view starts from the amount
        // done.
        model.AddNumElim(done);
        page.Add(shown.Owner);
        shown.InitView(place, model);
    }

    /// <summary>A goal of this kind that has a picture: some kinds have one only for a colour, or for several hits.</summary>
    private static TargetConfig? Find(ItemType_N item, int kind) => (
        from colour in new[] { ElementColor.None, ElementColor.Red }
        from hits in Enumerable.Range(1, MostHits)
        let goal = new TargetConfig(item, kind, colour, 5) { hits = hits }
        where Resources.Find<Sprite>(GoalPictures.Of(goal)) is not null
        select goal).FirstOrDefault();
}
