/*
 * Follows the IL of one method from its first byte to its last without running it, and notes which
 * known values reach a parameter, field or property. GivenBy makes a reader for the method's body,
 * Read decodes each instruction, and Follow plays its effect on the state, where every stack slot
 * or local has a set of possible origins, or null when nothing is known. Call, stfld and ret hand
 * such sets to Give, which fills the result. Jumps leave a state in arrivals for the offset they
 * lead to, and Read takes it up when it gets there.
 */
using System.Reflection;
using System.Reflection.Emit;
using System.Runtime.CompilerServices;

namespace Velvet.Tools.Checks;

/// <summary>Follows a compiled method and tells what it hands to the parameters and fields of others.</summary>
internal sealed class MethodCode
{
    /// <summary>
    /// Two-byte instructions have 0xFE as the high byte of their value, so one table serves both
    /// lengths.
    /// </summary>
    private static readonly Dictionary<short, OpCode> Known = typeof(OpCodes).GetFields()
        .Select(static field => (OpCode)field.GetValue(null)!).ToDictionary(static code => code.Value);

    private readonly MethodBase method;
    private readonly byte[] code;
    private readonly Type[]? typeArguments;
    private readonly Type[]? methodArguments;
    private readonly List<(ICustomAttributeProvider Taker, object Value)> given = [];

    /// <summary>What is known where a jump leads to.</summary>
    private readonly Dictionary<int, CodeState> arrivals = [];
    /// <summary>
    /// What the stack and the locals may hold just before the next instruction; Follow changes it
    /// in place.
    /// </summary>
    private CodeState state;
    private int at;

    private MethodCode(MethodBase method, MethodBody body)
    {
        this.method = method;
        code = body.GetILAsByteArray()!;
        // Tokens inside generic code can only be resolved with these arguments; null stands for
        // code that is not generic.
        typeArguments = method.DeclaringType is { IsGenericType: true } type ? type.GetGenericArguments() : null;
        methodArguments = method.IsGenericMethod ? method.GetGenericArguments() : null;
        state = new(body.LocalVariables.Count);
        foreach (var clause in body.ExceptionHandlingClauses)
        {
            // A handler finds the error on the stack.
            arrivals[clause.HandlerOffset] = new(body.LocalVariables.Count);
            arrivals[clause.HandlerOffset].Push();
            // A filter also starts with the error on its stack. It gets a copy, since Arrive joins
            // later states into the stored one and the two blocks must stay apart.
            if (clause.Flags == ExceptionHandlingClauseOptions.Filter) arrivals[clause.FilterOffset] = arrivals[clause.HandlerOffset].Copy();
        }
    }

    /// <summary>The texts that a method hands on, and the parameters, fields and properties that it takes others from, each with the one that gets it.</summary>
    public static IReadOnlyList<(ICustomAttributeProvider Taker, object Value)> GivenBy(MethodBase method)
    {
        // Abstract and external methods have no IL body, so they give nothing.
        if (method.GetMethodBody() is not { } body) return [];
        var reader = new MethodCode(method, body);
        reader.Read();
        return reader.given;
    }

    private void Read()
    {
        // Tells whether the instruction before can run on into the next one; the first counts as
        // reached.
        var isReached = true;
        while (at < code.Length)
        {
            if (arrivals.TryGetValue(at, out var arrival))
            {
                // When the code also runs in from above, both states are possible and are joined;
                // otherwise only that of the jumps counts. Without either, the state is cleared,
                // so that nothing from before a return or branch leaks into what follows.
                if (isReached) state.Join(arrival);
                else state = arrival.Copy();
            }
            else if (!isReached) state.Clear();
            // The bytes FE 09 give 0xFE09, which is ldarg, while a single 72 is ldstr. Size then
            // skips one or two bytes.
            var opcode = Known[code[at] == 0xFE ? (short)(0xFE00 | code[at + 1]) : code[at]];
            at += opcode.Size;
            var operand = at;
            // This has to move on before Follow, because the targets of a switch are counted from
            // the next instruction.
            at += SizeOf(opcode.OperandType, operand);
            Follow(opcode, operand);
            isReached = opcode.FlowControl is not (FlowControl.Branch or FlowControl.Return or FlowControl.Throw);
        }
    }

    private void Follow(OpCode opcode, int operand)
    {
        switch (opcode.Name)
        {
            case "ldstr":
                state.Push([method.Module.ResolveString(Int(operand))]);
                break;
            case "call" or "callvirt" or "newobj":
                Call(method.Module.ResolveMethod(Int(operand), typeArguments, methodArguments)!, isNew: opcode == OpCodes.Newobj);
                break;
            case "ldsfld":
                state.Push([FieldAt(operand)]);
                break;
            case "ldfld":
                // Items of a tuple are traced back to what it was made of: Item2 of (a, b) gives
                // the origins of b. Any other field is an origin itself, whatever object holds it.
                var (field, holder) = (FieldAt(operand), state.Pop());
                state.Push(IsTuple(field.DeclaringType) ? ItemOf(holder, field.Name) : [field]);
                break;
            case "stfld":
                // The value lies above the object that has the field, so it is popped first.
                Give(FieldAt(operand), state.Pop());
                state.Pop();
                break;
            case "ret":
                // What a marked property answers is looked for like what is handed to it; its mark may stand where it is declared first.
                if (method is MethodInfo getter && PropertyOf(getter.GetBaseDefinition()) is { } answered)
                    Give(answered, state.Pop()?.Where(static value => value is string).ToHashSet());
                break;
            // The set itself is pushed twice. Array initializers need this: newarr, dup, index,
            // ldstr "a", stelem.ref must leave a set with "a" on the stack, which only works while
            // both entries are one set.
            case "dup":
                var top = state.Pop();
                state.Push(top);
                state.Push(top);
                break;
            case "newarr":
                state.Pop();
                // The one set stands for all elements of the array and starts empty, not null, so
                // that stelem.ref can add to it.
                state.Push([]);
                break;
            case "stelem.ref":
                // Value, index and array come off in this order. The index is ignored, and an
                // array of unknown origin takes nothing in.
                var item = state.Pop();
                state.Pop();
                if (state.Pop() is { } array && item is not null) array.UnionWith(item);
                break;
            case "ldelem.ref" or "ldelem" or "ldelema":
                // Only the index is dropped; the set of the array then stands for whichever
                // element was read.
                state.Pop();
                state.Push(state.Pop());
                break;
            case ['l', 'd', 'a', 'r', 'g', ..]:
                state.Push(ArgumentAt(opcode, operand) is { } parameter ? [parameter] : null);
                break;
            case ['l', 'd', 'l', 'o', 'c', ..]:
                state.Push(state[NumberOf(opcode, operand)]);
                break;
            case ['s', 't', 'l', 'o', 'c', ..]:
                state[NumberOf(opcode, operand)] = state.Pop();
                break;
            default:
                // Any other instruction only keeps the stack at its right height: add pops two
                // values and pushes one without an origin.
                for (var i = Count(opcode.StackBehaviourPop); i > 0; i--) state.Pop();
                for (var i = Count(opcode.StackBehaviourPush); i > 0; i--) state.Push();
                break;
        }
        // Comes after the switch, so that the target gets the stack without the condition that the
        // branch has popped.
        if (opcode.FlowControl is FlowControl.Branch or FlowControl.Cond_Branch) Jump(opcode.OperandType, operand);
    }

    private void Call(MethodBase called, bool isNew)
    {
        var parameters = called.GetParameters();
        var arguments = new HashSet<object>?[parameters.Length];
        // The last argument lies on top, so they are taken from the end; the object of an instance
        // call lies below them all. For newobj there is no object yet.
        for (var i = parameters.Length - 1; i >= 0; i--) Give(parameters[i], arguments[i] = state.Pop());
        var holder = called.IsStatic || isNew ? null : state.Pop();
        if (isNew || (called as MethodInfo)?.ReturnType != typeof(void)) state.Push(ResultOf(called, holder, arguments));
    }

    /// <summary>
    /// The order of the cases matters. A getter stands for its property, and a tuple keeps its
    /// arguments apart. Calls on collections and in Linq pass on the origins of the collection,
    /// which is the object or the first argument. Concat keeps only parameters: "a/" + name gives
    /// name, and the literal is dropped.
    /// </summary>
    private static HashSet<object>? ResultOf(MethodBase called, HashSet<object>? holder, HashSet<object>?[] arguments)
    {
        if (PropertyOf(called) is { } property) return [property];
        if (IsTuple(called.DeclaringType)) return [new Row(arguments)];
        if (called.DeclaringType?.Namespace is "System.Collections.Generic" or "System.Linq") return holder ?? arguments.FirstOrDefault();
        // A method that puts a path together of its parameter has to say so.
        if (called.DeclaringType == typeof(string) && called.Name == nameof(string.Concat))
            return [.. arguments.SelectMany(static part => part ?? []).OfType<ParameterInfo>()];
        return null;
    }

    /// <summary>An item of tuples that were made here; of others only the first can be told, as it is the one that names something.</summary>
    private static HashSet<object>? ItemOf(HashSet<object>? tuples, string name) =>
        tuples?.OfType<Row>().Any() == true ? [.. tuples.OfType<Row>().SelectMany(row => row.Items[name[^1] - '1'] ?? [])] : name == "Item1" ? tuples : null;

    private static bool IsTuple(Type? type) => type?.IsAssignableTo(typeof(ITuple)) == true;

    private FieldInfo FieldAt(int operand) => method.Module.ResolveField(Int(operand), typeArguments, methodArguments)!;

    /// <summary>
    /// Of a tuple only the first item is handed on, also when tuples are nested; null gives
    /// nothing.
    /// </summary>
    private void Give(ICustomAttributeProvider taker, HashSet<object>? values)
    {
        foreach (var value in values ?? [])
        {
            if (value is Row row) Give(taker, row.Items[0]);
            else given.Add((taker, value));
        }
    }

    /// <summary>
    /// Distances count from the end of the operand: a short one at 10 with the value 5 leads to 16,
    /// and the sign byte FD leads back by 3. A switch has its count first and then one distance for
    /// each case.
    /// </summary>
    private void Jump(OperandType type, int operand)
    {
        switch (type)
        {
            case OperandType.ShortInlineBrTarget:
                Arrive(operand + 1 + (sbyte)code[operand]);
                break;
            case OperandType.InlineBrTarget:
                Arrive(operand + 4 + Int(operand));
                break;
            case OperandType.InlineSwitch:
                for (var i = 1; i <= Int(operand); i++) Arrive(at + Int(operand + 4 * i));
                break;
        }
    }

    private void Arrive(int target)
    {
        // The first jump stores a copy, since the state goes on changing after it; later ones
        // widen what is stored.
        if (arrivals.TryGetValue(target, out var known)) known.Join(state);
        else arrivals[target] = state.Copy();
    }

    private int Int(int place) => BitConverter.ToInt32(code, place);

    /// <summary>The parameter that is read; none for the object itself.</summary>
    private ParameterInfo? ArgumentAt(OpCode opcode, int operand)
    {
        // In an instance method argument 0 is the object, so ldarg.1 reads parameter 0.
        var number = NumberOf(opcode, operand) - (method.IsStatic ? 0 : 1);
        return number < 0 ? null : method.GetParameters()[number];
    }

    /// <summary>The local or argument of an instruction: "ldloc.2", or one with the number behind it.</summary>
    private int NumberOf(OpCode opcode, int operand) => opcode.OperandType switch
    {
        OperandType.ShortInlineVar => code[operand],
        OperandType.InlineVar => BitConverter.ToInt16(code, operand),
        _ => opcode.Name![^1] - '0',
    };

    /// <summary>
    /// Answers only for getters. Those of generic collections are left out, so that ResultOf treats
    /// an indexer as a read from the collection and not as a property of its own.
    /// </summary>
    private static PropertyInfo? PropertyOf(MethodBase called) =>
        called is { IsSpecialName: true, DeclaringType: { Namespace: not "System.Collections.Generic" } type }
            && called.Name.StartsWith("get_", StringComparison.Ordinal)
            ? Array.Find(type.GetProperties(Marks.Members), property => property.GetMethod == called)
            : null;

    /// <summary>
    /// A switch with 3 cases takes 4 + 12 = 16 bytes. Tokens, long branches and 32-bit numbers fall
    /// to the last case.
    /// </summary>
    private int SizeOf(OperandType type, int operand) => type switch
    {
        OperandType.InlineNone => 0,
        OperandType.ShortInlineBrTarget or OperandType.ShortInlineI or OperandType.ShortInlineVar => 1,
        OperandType.InlineVar => 2,
        OperandType.InlineI8 or OperandType.InlineR => 8,
        OperandType.InlineSwitch => 4 + 4 * Int(operand),
        _ => 4,
    };

    /// <summary>A tuple with what is known of its items.</summary>
    private sealed record Row(HashSet<object>?[] Items);

    /// <summary>The names of the behaviours list each value that they take or leave: "Popref_popi_popr4".</summary>
    private static int Count(StackBehaviour behaviour) =>
        behaviour is StackBehaviour.Pop0 or StackBehaviour.Push0 or StackBehaviour.Varpop or StackBehaviour.Varpush
            ? 0
            : behaviour.ToString().Count(static letter => letter == '_') + 1;
}
