/*
 * Checks in which order DisposableCollection disposes of its members, and what is left in it after
 * a removal, a failure or a change made meanwhile. Each disposable adds its letter to a string, so
 * the string shows what ran and in which order.
 */
#include "framework/disposables/disposable_collection.h"

#include <gtest/gtest.h>

#include <stdexcept>
#include <string>

#include "framework/disposables/action_disposable.h"

namespace {

using namespace game;

struct DisposableCollectionTest : testing::Test {
    Disposable Named(char name) {
        // Keeps a pointer to the fixture, so it must not be disposed after the test has ended.
        return std::make_shared<ActionDisposable>([this, name] { Disposed += name; });
    }
    std::string Disposed;
    DisposableCollection Collection;
};

TEST_F(DisposableCollectionTest, DisposesInOrderAndCanBeUsedAgain) {
    Disposable twice = Named('a');
    twice.AddTo(Collection);
    Named('b').AddTo(Collection);
    // The same object a second time. It isn't merged with the first entry, so its letter comes
    // twice.
    twice.AddTo(Collection);
    Collection.Dispose();
    EXPECT_EQ(Disposed, "aba");
    Named('c').AddTo(Collection);
    Collection.Dispose();
    // The call before has emptied the collection, so "c" isn't added again.
    Collection.Dispose();
    EXPECT_EQ(Disposed, "abac");
}

TEST_F(DisposableCollectionTest, WhatIsTakenOutIsNotDisposed) {
    Disposable a = Named('a');
    a.AddTo(Collection);
    Named('b').AddTo(Collection);
    EXPECT_TRUE(Collection.Remove(a));
    EXPECT_FALSE(Collection.Remove(a));
    Collection.Dispose();
    EXPECT_EQ(Disposed, "b");
    a.AddTo(Collection);
    // Clear lets go of the members without disposing of them.
    Collection.Clear();
    Collection.Dispose();
    EXPECT_EQ(Disposed, "b");
}

TEST_F(DisposableCollectionTest, StopsAtAFailureAndKeepsAll) {
    Named('a').AddTo(Collection);
    Disposable(std::make_shared<ActionDisposable>([] { throw std::runtime_error("b"); })).AddTo(Collection);
    Named('c').AddTo(Collection);
    EXPECT_THROW(Collection.Dispose(), std::runtime_error);
    EXPECT_EQ(Disposed, "a");
    EXPECT_EQ(Collection.Count(), 3u);
    // All three are still inside, also the one that throws, so they are taken out before the
    // fixture goes.
    Collection.Clear();
}

TEST_F(DisposableCollectionTest, AChangeWhileDisposingIsAFailure) {
    Disposable(std::make_shared<ActionDisposable>([this] { Named('b').AddTo(Collection); })).AddTo(Collection);
    // The attempt to add fails, so "b" never gets its turn.
    EXPECT_THROW(Collection.Dispose(), std::logic_error);
    EXPECT_EQ(Disposed, "");
    Collection.Clear();
}

}  // namespace
