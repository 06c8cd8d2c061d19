// The library's shared pools are for one thread, so its tests run one after the other.
[assembly: CollectionBehavior(DisableTestParallelization = true)]
