namespace Velvet.Extras;

/// <summary>Whether the pig on the hill can be opened.</summary>
public enum SaveMoneyState { NotReachMininum, ReceiveMininumButNotFull, Full }

/// <summary>How many coins look out of it.</summary>
public enum SaveMoneyPigState { state1, state2, state3, state4, state5 }
