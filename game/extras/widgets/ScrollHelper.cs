using Velvet.Actions;

namespace Velvet.Extras;

/// <summary>
/// Lets a view scroll over a part of a large content, its elastic rectangle, which stands in the middle; what lies around it can still be reached.
/// Moves can be queued, and the player may interrupt them. The view has no ends of its own: they are kept here.
/// </summary>
public sealed class ScrollHelper
{
    private const float PixelsPerUnit = 100;

    private readonly List<JxMoveTo> autoScrollActions = [];
    private JxSequenceState? autoScrollCurrState;
    private bool autoScrollActionInterruptable;
    private Rect elastic;

    public ScrollHelper(ScrollView scrollRect, RectTransform contentHolder)
    {
        (ScrollRect, this.contentHolder) = (scrollRect, contentHolder);
        scrollRect.Moved.Add(OnScrolling);
    }

    public ScrollView ScrollRect { get; }
    public RectTransform contentHolder { get; }
    public SceneObject? content { get; private set; }

    /// <summary>The shares that can be scrolled to: more than 0 to 1 where there is content around the elastic rectangle.</summary>
    public float minHPos { get; private set; }
    public float maxHPos { get; private set; } = 1;
    public float minVPos { get; private set; }
    public float maxVPos { get; private set; } = 1;

    /// <summary>How far the content may be from the middle, in units of the world.</summary>
    public float maxScrollX { get; private set; }
    public float maxScrollY { get; private set; }
    public float minScrollX => -maxScrollX;
    public float minScrollY => -maxScrollY;

    /// <summary>What the view scrolls over, in units of the content: x counts from its left edge, y from its upper one.</summary>
    public Rect elasticRect
    {
        get => elastic;
        set
        {
            elastic = value;
            UpdateContentPos();
            (minHPos, maxHPos, minVPos, maxVPos) = (0, 1, 0, 1);
            var isThere = value is { Width: >= 1, Height: >= 1 };
            contentHolder.Size = isThere ? value.Size : Vector2.Zero;
            if (isThere && content != null) WidenLimits(((RectTransform)content.Transform).Size, ScrollRect.Rect.Size);
        }
    }

    /// <summary>Puts another content in; the old one is left without a parent, or destroyed.</summary>
    public void SetContent(SceneObject? newContent, bool destroyOld)
    {
        if (newContent != content)
        {
            if (content != null && destroyOld) World.Destroy(content);
            else if (content != null) content.Transform.SetParent(null, keepWorld: false);
            content = newContent;
            if (content != null) content.Transform.SetParent(contentHolder, keepWorld: false);
        }
        UpdateContentPos();
    }

    public void SetActive(bool value) => ScrollRect.Enabled = value;

    /// <summary>Moves the content by itself, one move after the other.</summary>
    public void AutoScrollAction(bool interruptable, params JxMoveTo[] moveActions)
    {
        StopAutoScrollAction();
        autoScrollActionInterruptable = interruptable;
        autoScrollActions.AddRange(moveActions);
        StartNextScrollAction();
    }

    public void StopAutoScrollAction()
    {
        autoScrollActions.Clear();
        contentHolder.Owner.StopAction(autoScrollCurrState);
        autoScrollCurrState = null;
    }

    /// <summary>The nearest place that the content may have.</summary>
    public Vector3 GetCorrectedContentPos(Vector3 pos) =>
        new(Math.Max(minScrollX, Math.Min(pos.X, maxScrollX)), Math.Max(minScrollY, Math.Min(pos.Y, maxScrollY)), pos.Z);

    public void UpdateScrollX(Vector2 scrollerSize) => maxScrollX = ReachOf(elastic.Width, scrollerSize.X);
    public void UpdateScrollY(Vector2 scrollerSize) => maxScrollY = ReachOf(elastic.Height, scrollerSize.Y);

    private static float ReachOf(float length, float view) => (length - view) * 0.5f / PixelsPerUnit;

    /// <summary>A length that the content has beside the elastic rectangle, as a share of what there is to scroll; none when everything is seen.</summary>
    private static float Beside(float length, float scrolled) => length > 0 && scrolled > 0 ? length / scrolled : 0;

    private void WidenLimits(Vector2 whole, Vector2 view)
    {
        var scrolled = elastic.Size - view;
        if (ScrollRect.Across)
        {
            minHPos -= Beside(elastic.X, scrolled.X);
            maxHPos += Beside(whole.X - elastic.Right, scrolled.X);
        }
        if (ScrollRect.Down)
        {
            minVPos -= Beside(whole.Y - elastic.Top, scrolled.Y);
            maxVPos += Beside(elastic.Y, scrolled.Y);
        }
        UpdateScrollX(view);
        UpdateScrollY(view);
    }

    private void UpdateContentPos()
    {
        if (content == null) return;
        var size = ((RectTransform)content.Transform).Size;
        var place = elastic is { Width: >= 1, Height: >= 1 }
            ? new Vector2(size.X - elastic.Right - elastic.X, elastic.Y - (size.Y - elastic.Top)) * 0.5f
            : Vector2.Zero;
        content.Transform.LocalPosition = new(place.X, place.Y, content.Transform.LocalPosition.Z);
    }

    private void StartNextScrollAction()
    {
        if (autoScrollCurrState is not null) autoScrollActions.RemoveAt(0);
        autoScrollCurrState = null;
        if (autoScrollActions.Count == 0) return;
        autoScrollCurrState = contentHolder.Owner.RunAction(new JxSequence(autoScrollActions[0], new JxCallFunc(StartNextScrollAction))) as JxSequenceState;
    }

    private void OnScrolling(Vector2 position)
    {
        CheckInterruptAutoScrollAction();
        var allowed = new Vector2(
            ScrollRect.Across ? Math.Clamp(position.X, minHPos, maxHPos) : position.X,
            ScrollRect.Down ? Math.Clamp(position.Y, minVPos, maxVPos) : position.Y);
        if (!allowed.Equals(position)) ScrollRect.Position = allowed;
    }

    /// <summary>The player pulls at the content, or it is elsewhere than the move has put it.</summary>
    private void CheckInterruptAutoScrollAction()
    {
        const float Same = 1e-10f;
        if (!autoScrollActionInterruptable || autoScrollCurrState?.ActionStates(0) is not JxMoveToState move) return;
        var place = move.IsWorld ? contentHolder.Position : contentHolder.LocalPosition;
        if (ScrollRect.IsDragged || (place - move.PreviousPosition).LengthSquared >= Same) StopAutoScrollAction();
    }
}
