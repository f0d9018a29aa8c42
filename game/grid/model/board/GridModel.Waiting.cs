namespace Velvet.GridCore;

/// <summary>Pieces whose turn comes one after another: doors wait for keys, lawnmowers for jellies, telephones for their ring.</summary>
public sealed partial class GridModel
{
    public CountedQueue doorsSorted { get; } = new();
    public Dictionary<ElementColor, CountedQueue> lawnmowersSorted { get; } = [];

    /// <summary>In the order in which they ring.</summary>
    public LinkedList<ElementModel> telephoneSorted { get; } = [];

    /// <summary>The telephone that rings, the only one that can be hit.</summary>
    public LinkedListNode<ElementModel>? telephoneCurrent { get; private set; }

    /// <summary>The door that the next key flies to.</summary>
    public ElementModel? GetDoor() => doorsSorted.Take();

    public void UseSpoonOnDoor(ElementModel element) => doorsSorted.Remove(element);

    /// <summary>The lawnmower that the next jelly of a colour goes to.</summary>
    public ElementModel? GetLawnmower(ElementColor color)
    {
        if (!lawnmowersSorted.TryGetValue(color, out var waiting)) return null;
        var lawnmower = waiting.Take();
        if (waiting.Count == 0) lawnmowersSorted.Remove(color);
        return lawnmower;
    }

    public void UseSpoonOnLawnmower(ElementModel element)
    {
        if (lawnmowersSorted.TryGetValue(element.color, out var waiting) && waiting.Remove(element) && waiting.Count == 0)
            lawnmowersSorted.Remove(element.color);
    }

    public bool HasSpecifiedLawnmower(ElementColor color) => lawnmowersSorted.ContainsKey(color);

    public bool IsCurrentTelephone(ElementModel? element) => element != null && element == telephoneCurrent?.Value;

    /// <summary>The turn passes on; a telephone that is dead leaves.</summary>
    public void NextTelephone()
    {
        if (telephoneCurrent is not { } ringing) return;
        if (telephoneSorted.Count > 1)
        {
            ringing.Value.isInvincible = !ringing.Value.isDead;
            telephoneCurrent = ringing.Next ?? telephoneSorted.First!;
            telephoneCurrent.Value.isInvincible = false;
        }
        if (ringing.Value.isDead) telephoneSorted.Remove(ringing);
    }

    /// <summary>A booster has taken a telephone that did not ring: its turn never comes.</summary>
    public void ForgetSilentTelephone(ElementModel telephone)
    {
        if (!IsCurrentTelephone(telephone)) telephoneSorted.Remove(telephone);
    }

    private void Enqueue(ElementModel piece)
    {
        switch (piece.type)
        {
            case ElementType.Door: doorsSorted.Add(piece); break;
            case ElementType.Telephone: AddTelephone(piece); break;
            case ElementType.Lawnmower:
                if (!lawnmowersSorted.TryGetValue(piece.color, out var waiting)) lawnmowersSorted[piece.color] = waiting = new();
                waiting.Add(piece);
                break;
        }
    }

    private void AddTelephone(ElementModel telephone)
    {
        telephone.isInvincible = true;
        var later = telephoneSorted.First;
        while (later != null && later.Value.subType <= telephone.subType) later = later.Next;
        if (later is null) telephoneSorted.AddLast(telephone);
        else telephoneSorted.AddBefore(later, telephone);
    }

    private void StartTelephones()
    {
        telephoneCurrent = telephoneSorted.First;
        if (telephoneCurrent != null) telephoneCurrent.Value.isInvincible = false;
    }
}
