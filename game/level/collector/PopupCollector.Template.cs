/*
 * Builds the collector popup and makes it known to the popup system and to the home screen.
 * Register hands Build over as the maker of the popup and describes the home button by lambdas
 * that ask CollectorUtility. Build first creates the PopupCollector with the parts that its
 * routines will move, then lays those same objects out in a PopupWindow. NewList fills the
 * scrolled part of it, and NewPack sizes and places one present with its number. Heights along the
 * track come from CollectorTrack.PlaceOf, so presents, numbers, gold and the length of the list
 * stay in step.
 */
using System.Runtime.CompilerServices;
using Popup;
using Velvet.Home;
using static VelvetEngine.RectTransform;

namespace Velvet.Levels;

public sealed partial class PopupCollector
{
    /// <summary>
    /// NewPack reckons its sideways offset from ListWidth, and NewList gives the view that same
    /// width, so the presents follow when it changes.
    /// </summary>
    private const float ListWidth = 912, ListHeight = 1176, PackWidth = 372, PackHeight = 228;

    /// <summary>The podium of the last present below its row.</summary>
    private const float GrandHeight = 700;

    /// <summary>
    /// The runtime calls this by itself before other code of the module is used, so nothing has to
    /// call it.
    /// </summary>
    [ModuleInitializer]
    internal static void Register()
    {
        PopupSystem.Register(PopupType.PopupCollector, Build);
        // Available is more than a test: it asks for the remaining time, which pays out reached
        // presents once the event is over and begins the next event after the pause. Below level
        // 10 it stops before that. The greeting asks it first for this reason, since a new event
        // sets SliderCanMove back to false.
        HomeEvent.Add(new HomeEvent(PopupType.PopupCollector)
        {
            IsRunning = static _ => CollectorUtility.Available(),
            IsWaiting = static _ => CollectorUtility.IsClaimable(),
            Button = new("Collector", IsLeft: false, Place: 2, Rank: 2, "daily/icon-collector") { NameKey = "collector.title" },
            Greeting = new(30, static player => CollectorUtility.Available() && player.collectorData.SliderCanMove),
        });
    }

    private static SceneObject Build()
    {
        var last = CollectorUtility.CollectorCheckpoint.Count - 1;
        // Measured from the top of the list: down to the last checkpoint, and then 700 more for
        // the large present and its podium.
        var length = CollectorTrack.PlaceOf(last) + GrandHeight;
        // These parts are kept as properties and also stand in the window below. Both must be the
        // same objects, or the routines would move things that nobody sees.
        var popup = new PopupCollector
        {
            Card = new(),
            levelProgress = new("Segment", At(-83, 522, 486, 78)),
            levelProgressText = new("Count", TextLook.OnBar with { Size = 46 }, new RectTransform().Fill()),
            Words = new("Words", TextLook.Words with { Size = 40 }, At(-63, 594, 470, 60)),
            collectorTimeText = new("Time", TextLook.WhiteNumber with { Size = 42 }, new RectTransform().Fill(left: 54, right: 16)),
            progress = new("Track", Pinned(Alignment.UpperCenter, 0, 30, 124, CollectorTrack.PlaceOf(last) + 30)),
            View = new() { Content = new() { AnchorMin = new(0, 1), AnchorMax = Vector2.One, Pivot = new(0.5f, 1), SizeDelta = new(0, length) } },
            collectorItemIcon = new() { KeepsAspect = true, TakesTouches = false },
            OtherPieces = [.. Enumerable.Range(0, 2).Select(static _ => new Image { KeepsAspect = true, TakesTouches = false })],
            collectorPacks = [.. Enumerable.Range(0, last + 1).Select(NewPack)],
            collectorItem = new("Gathered", At(0, 60, 260, 260)),
            Heroine = new("Nerys", new()
            {
                Anchor = new(0.5f, 1),
                Pivot = new(0.5f, 1),
                AnchoredPosition = new(0, 6),
                SizeDelta = new(880, 1320),
                LocalScale = new(0.6f, 0.6f, 1),
            })
            {
                Figure = { IsFromHome = true },
                Does = "think",
                Rests = "think",
            },
        };
        // The count fills the bar as its child, so the window has to place only the bar.
        popup.levelProgress.Add(popup.levelProgressText);
        // The gathered item belongs to the window and not to the list: it travels up to the
        // progress bar, and inside the list the clip area would cut it off on its way.
        return new PopupWindow("PopupCollector", At(0, -72, 988, 1664))
        {
            TitleKey = "collector.title",
            HasLight = true,
            CloseButton = { Clicked = { popup.CloseInternal } },
            Inside =
            {
                popup,
                popup.Card,
                new SceneObject("Window", At(300, 592, 380, 392)) { new ClipArea(), popup.Heroine },
                new Panel("Clock", "kit/pill", At(-158, 694, 336, 66))
                {
                    new Icon("Alarm", "icons/alarm-clock", Pinned(Alignment.MiddleLeft, -26, 4, 84, 84)),
                    popup.collectorTimeText,
                },
                new PushButton("Another", ButtonLook.Small(Tint.Purple), At(80, 694, 108, 92))
                {
                    Icon = "kit/glyph-change",
                    ComesLast = true,
                    Inside = { new Icon("Advert", "kit/advert", Pinned(Alignment.UpperRight, 18, 20, 54, 54)) },
                    Clicked = { popup.ResetCollectorWithAds },
                },
                popup.Words,
                popup.levelProgress,
                new Icon("Prize", "daily/present-violet-closed", At(158, 530, 124, 124)),
                new Icon("Medallion", "kit/round-cream", At(-374, 526, 176, 176)) { popup.NewPieces() },
                NewList(popup, last),
                popup.collectorItem,
            },
        };
    }

    /// <summary>The colour as each board has it.</summary>
    private SceneObject NewPieces() => new("Pieces", At(0, 4, 140, 140))
    {
        new SceneObject("Chip", At(-34, -26, 72, 72)) { OtherPieces[0] },
        new SceneObject("House", At(34, -26, 72, 72)) { OtherPieces[1] },
        new SceneObject("Jelly", At(0, 28, 84, 84)) { collectorItemIcon },
    };

    private static SceneObject NewList(PopupCollector popup, int last)
    {
        // The content is built on the very rectangle that the scroll view holds. Scrolling that
        // rectangle carries the track and the presents along; with another one here they would
        // stand still.
        var content = new SceneObject("Content", popup.View.Content!) { popup.progress };
        // The grand prize is shown at the top, too: its own place is far down the track.
        content.Add(new Panel("Grand prize", "kit/pill", Pinned(Alignment.UpperRight, -24, -30, PackWidth, 112))
        {
            new Icon("Present", "daily/present-gold-closed", Pinned(Alignment.MiddleLeft, -6, 8, 130, 130)),
            new Caption("Level", TextLook.WhiteWords with { Size = 30 }, At(56, 22, 230, 36)) { Key = "collector.grand" },
            new Caption("Reward", new(true, 40, Sticker.Gold), At(56, -18, 230, 50)) { Key = CollectorUtility.CollectorCheckpoint[last].des },
        });
        // Light and podium are measured from the bottom of the content, the large present from its
        // top. The present is anchored 270 below the last checkpoint and the content ends 700
        // below it, which puts the present 430 above the bottom. A change to GrandHeight alone
        // would pull them apart.
        content.Add(new SceneObject("Light", Pinned(Alignment.LowerCenter, 0, 500, 0, 0)) { new Aura("Light", 0, 0, size: 0.8f) });
        content.Add(new Icon("Podium", "daily/podium", Pinned(Alignment.LowerCenter, 0, 130, 800, 210)));
        // The number is a neighbour of its present, not a child. So it stays on the middle line of
        // the track and keeps its size while LetPacksIn scales the present up from zero.
        foreach (var pack in popup.collectorPacks)
        {
            content.Add(pack.levelIndicator);
            content.Add(pack);
        }
        // The list is 16 larger than the view each way, which leaves 8 for the rim on every side.
        // The rim covers the whole list, so its image takes no touches; otherwise it could keep
        // them from the presents.
        return new("List", At(0, -198, 928, 1192))
        {
            new SceneObject("View", At(0, 0, ListWidth, ListHeight))
            {
                new Image { Sprite = Resources.Picture("daily/velvet") },
                new ClipArea { Softness = new(0, 24) },
                popup.View,
                content,
            },
            new SceneObject("Edge", new RectTransform().Fill()) { new Image { Sprite = Resources.Picture("daily/list-rim"), TakesTouches = false } },
        };
    }

    private static UICollectorPack NewPack(int index)
    {
        // PlaceOf counts downwards from the top, hence the minus wherever y becomes a position.
        var y = CollectorTrack.PlaceOf(index);
        var indicator = new LevelIndicator($"Level {index + 1}", new() { Anchor = new(0.5f, 1), AnchoredPosition = new(0, -y), Size = new(112, 118) });
        indicator.SetText($"{index + 1}");
        // UICollectorPack makes the same test for its looks. The two must agree, or a large
        // present would get a small place.
        var isGrand = index == CollectorUtility.CollectorCheckpoint.Count - 1;
        var place = new RectTransform { Anchor = new(0.5f, 1) };
        place.Size = isGrand ? new(800, 560) : new(PackWidth, PackHeight);
        // Even indexes stand on the left and odd ones on the right. With the present widths, 912 /
        // 2 - 20 - 372 / 2 gives 250, so a card reaches from 64 to 436 beside the middle and keeps
        // 20 from the edge at 456.
        place.AnchoredPosition = isGrand ? new(0, -y - 270) : new((index % 2 == 0 ? -1 : 1) * (ListWidth / 2 - 20 - PackWidth / 2), -y);
        return new(index, place) { levelIndicator = indicator };
    }
}
