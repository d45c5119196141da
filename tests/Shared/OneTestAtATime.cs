// A process has one scene and one frame loop.
[assembly: CollectionBehavior(DisableTestParallelization = true)]
