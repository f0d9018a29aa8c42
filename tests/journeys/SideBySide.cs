// Each game is a process of its own. More of them at once would only wait for each other.
[assembly: CollectionBehavior(MaxParallelThreads = 4)]
