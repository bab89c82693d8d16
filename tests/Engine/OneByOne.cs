// Like the game, the tests share one log and one main thread.
[assembly: CollectionBehavior(DisableTestParallelization = true)]
