namespace Velvet.Tools.Checks;

/// <summary>
/// What the values on the stack and in the locals can be at one place of a method: texts, and parameters, fields or properties
/// whose value they are. None means that nothing is known.
/// </summary>
internal sealed class CodeState(int localCount)
{
    private readonly List<HashSet<object>?> stack = [];
    private readonly HashSet<object>?[] locals = new HashSet<object>?[localCount];

    public HashSet<object>? this[int local]
    {
        get => locals[local];
        set => locals[local] = value;
    }

    public void Push(HashSet<object>? value = null) => stack.Add(value);

    public HashSet<object>? Pop()
    {
        if (stack.Count == 0) return null;
        var top = stack[^1];
        stack.RemoveAt(stack.Count - 1);
        return top;
    }

    public void Clear() => stack.Clear();

    public CodeState Copy()
    {
        var copy = new CodeState(locals.Length);
        copy.stack.AddRange(stack);
        locals.CopyTo(copy.locals, 0);
        return copy;
    }

    /// <summary>Another way leads here too: each value can be that of either.</summary>
    public void Join(CodeState other)
    {
        for (var i = 0; i < Math.Min(stack.Count, other.stack.Count); i++) stack[i] = Either(stack[i], other.stack[i]);
        for (var i = 0; i < locals.Length; i++) locals[i] = Either(locals[i], other.locals[i]);
    }

    private static HashSet<object>? Either(HashSet<object>? one, HashSet<object>? other)
    {
        if (one is null || ReferenceEquals(one, other)) return other;
        return other is null ? one : [.. one, .. other];
    }
}
